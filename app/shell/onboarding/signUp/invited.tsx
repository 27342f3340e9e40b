import { useEffect, type ComponentType } from 'react';
import type { RouteProp } from '@react-navigation/native';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import type { OnboardingParams } from '../routes';

type InvitedProps = { route: RouteProp<OnboardingParams, 'SignUp' | 'SignUpForm'> };

/** Shows the screen only after the server has confirmed the invitation: the screen can be opened by its address. */
export const invited = <Props extends InvitedProps>(Screen: ComponentType<Props>) =>
  function Invited(props: Props) {
    const dispatch = useAppDispatch();
    const { name, params } = props.route;
    const { linkData, isChecked = false } = params;
    useEffect(() => {
      if (!isChecked) dispatch(authAction.validateSignUpLink(linkData, name));
    }, [dispatch, isChecked, linkData, name]);
    return isChecked && <Screen {...props} />;
  };
