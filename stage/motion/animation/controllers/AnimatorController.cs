namespace Stage.Animation;

/// <summary>
/// Which clip an animator plays when: states, the first of which it begins in, and transitions between them. It is shared
/// between objects and must be complete before the first of them uses it. <see cref="Playing"/> and
/// <see cref="ShownAndHidden"/> make those that are needed again and again.
/// </summary>
public sealed class AnimatorController : Asset
{
    private readonly List<AnimatorParameter> parameters = [];
    private readonly List<AnimatorState> states = [];

    public IReadOnlyList<AnimatorParameter> Parameters => parameters;

    /// <summary>Goes by the wall clock, whatever <see cref="Clock.Scale"/> is.</summary>
    public bool IsUnscaled { get; init; }

    internal AnimatorState FirstState => states.Count > 0 ? states[0] : new AnimatorState("", Clip.Empty);

    internal List<Transition> FromAnyState { get; } = [];

    internal IEnumerable<Track> Tracks => states.SelectMany(state => state.Clip.Tracks).Distinct();

    /// <summary>Needed only for a parameter that no condition names, or whose default isn't 0; before the conditions.</summary>
    public AnimatorController Bool(string name, bool initially = false) => Declare(new(name, ParameterKind.Bool, initially ? 1 : 0));

    /// <inheritdoc cref="Bool"/>
    public AnimatorController Int(string name, int initially = 0) => Declare(new(name, ParameterKind.Int, initially));

    /// <inheritdoc cref="Bool"/>
    public AnimatorController Float(string name, float initially = 0) => Declare(new(name, ParameterKind.Float, initially));

    /// <inheritdoc cref="Bool"/>
    public AnimatorController Trigger(string name) => Declare(new(name, ParameterKind.Trigger));

    /// <summary>Without a clip, the object looks as its template does.</summary>
    public AnimatorController State(string name, Clip? clip = null, float speed = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(speed);
        return Add(new AnimatorState(name, clip ?? Clip.Empty) { Speed = speed });
    }

    /// <summary>A state in which a float parameter tells where the clip stands, from 0 to 1: a bar that fills, a dial.</summary>
    public AnimatorController State(string name, Clip clip, string placedBy) =>
        Float(placedBy).Add(new AnimatorState(name, clip) { PlacedBy = Animator.Hash(placedBy) });

    /// <summary>A transition that is taken as soon as all conditions hold; without any, when the clip has ended.</summary>
    public AnimatorController Go(string from, string to, params When[] conditions)
    {
        Find(from).Transitions.Add(TransitionTo(to, conditions));
        return this;
    }

    /// <summary>Is tried before a state's own transitions. Only a trigger restarts the state that it leads to.</summary>
    public AnimatorController GoFromAnywhere(string to, params When[] conditions)
    {
        FromAnyState.Add(TransitionTo(to, conditions));
        return this;
    }

    private Transition TransitionTo(string state, When[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (condition.Parameter is { } parameter)
                Declare(parameter);
        }
        return new Transition(Find(state), conditions.Length > 0 ? conditions : [When.Ended]);
    }

    private AnimatorController Declare(AnimatorParameter parameter)
    {
        if (!parameters.Exists(known => known.Hash == parameter.Hash))
            parameters.Add(parameter);
        return this;
    }

    private AnimatorController Add(AnimatorState state)
    {
        if (states.Exists(known => known.Name == state.Name))
            throw new ArgumentException($"There are two states named \"{state.Name}\".");
        states.Add(state);
        return this;
    }

    private AnimatorState Find(string name) => states.Find(state => state.Name == name)
        ?? throw new ArgumentException($"There is no state \"{name}\". Add the states before the transitions between them.");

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
