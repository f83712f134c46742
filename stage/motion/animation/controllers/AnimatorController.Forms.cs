namespace Stage.Animation;

// The controllers that are needed again and again.
public sealed partial class AnimatorController
{
    /// <summary>Plays one clip from every activation on.</summary>
    public static AnimatorController Playing(Clip clip, bool unscaled = false) =>
        new AnimatorController { IsUnscaled = unscaled }.State("Playing", clip);

    /// <summary>
    /// Comes and goes with a flag, on unscaled time, through the states "Hidden", "Showing", "Shown" and "Hiding". It answers
    /// every setting of the flag, also with the value that it has, so that nobody who waits for it waits for ever:
    /// with <see cref="Signals.Shown"/> or <see cref="Signals.Hidden"/>, then <see cref="Signals.Unblock"/>.
    /// </summary>
    /// <param name="show">Its end is how the object looks while it is shown.</param>
    /// <param name="hide">Its end is how the object looks while it is hidden.</param>
    /// <param name="flag">The name of the parameter.</param>
    /// <param name="initially">Whether it is shown before the flag is set.</param>
    /// <param name="hidden">Another name for the state "Hidden".</param>
    /// <param name="answer">Is called after the signals, for a component that doesn't listen to them.</param>
    public static AnimatorController ShownAndHidden(
        Clip show, Clip hide, string flag = "Visible", bool initially = false, string hidden = Signals.Hidden, NeighbourCall? answer = null)
    {
        var isShown = new AnimatorState(Signals.Shown, show) { HoldsEnd = true };
        var isHidden = new AnimatorState(hidden, hide) { HoldsEnd = true };
        var showing = new AnimatorState("Showing", show);
        var hiding = new AnimatorState("Hiding", hide);

        Connect(showing, isShown, Signals.Shown, new Transition(hiding, [When.Off(flag)]));
        Connect(hiding, isHidden, Signals.Hidden, new Transition(showing, [When.On(flag)]));

        var controller = new AnimatorController { IsUnscaled = true }.Bool(flag, initially);
        controller.states.AddRange(initially ? [isShown, hiding, isHidden, showing] : [isHidden, showing, isShown, hiding]);
        return controller;

        void Connect(AnimatorState underWay, AnimatorState there, string signal, Transition turnBack)
        {
            underWay.Transitions.AddRange(turnBack, new Transition(there, [When.Ended]) { Announce = Answer });
            there.Transitions.AddRange(turnBack, new Transition(there, [When.Set(flag)]) { Announce = Answer });

            void Answer(SceneObject animated)
            {
                Signals.Send(animated, signal);
                Signals.Send(animated, Signals.Unblock);
                answer?.Run(animated);
            }
        }
    }
}
