using System.Collections;

namespace Stage;

// The moments in a component's life. A class implements those it needs, and is called for no other.
// In the order in which they come; whatever runs over several objects goes parents first, components in order.

/// <summary>
/// Once for every copy, when its authored values are there and before anything in it is created; active or not. The place to
/// rebuild what follows from them, such as a map from a list.
/// </summary>
public interface IOnLoaded
{
    void OnLoaded();
}

/// <summary>Once, when its object is active for the first time, even if the component itself is not enabled.</summary>
public interface IOnCreated
{
    void OnCreated();
}

/// <summary>Whenever it becomes active and enabled.</summary>
public interface IOnActivated
{
    void OnActivated();
}

/// <summary>Once, before its first frame; never within the call that made or activated it.</summary>
public interface IOnStarted
{
    void OnStarted();
}

/// <summary>Like <see cref="IOnStarted"/>, but what it returns runs on as a routine.</summary>
public interface IOnStartedRoutine
{
    IEnumerator OnStarted();
}

/// <summary>Every 0.02 seconds of game time, before <see cref="IEveryFrame"/>.</summary>
public interface IEveryFixedStep
{
    void EveryFixedStep();
}

public interface IEveryFrame
{
    void EveryFrame();
}

/// <summary>After every <see cref="IEveryFrame"/>, routine and animation of the frame. <see cref="LateStepAttribute"/> chooses the place.</summary>
public interface IAfterEveryFrame
{
    void AfterEveryFrame();
}

/// <summary>Whenever it ceases to be active and enabled, and before it is destroyed.</summary>
public interface IOnDeactivated
{
    void OnDeactivated();
}

/// <summary>Once, unless its object was never active.</summary>
public interface IOnDestroyed
{
    void OnDestroyed();
}

/// <summary>The window was minimised or came back. Losing the focus alone is no pause.</summary>
public interface IOnPauseChanged
{
    void OnPauseChanged(bool paused);
}

public interface IOnFocusChanged
{
    void OnFocusChanged(bool focused);
}

/// <summary>The program ends, and nothing can stop it any more.</summary>
public interface IOnQuitting
{
    void OnQuitting();
}

/// <summary>Children of its own object came, went or changed places.</summary>
public interface IOnChildrenChanged
{
    void OnChildrenChanged();
}

public interface IOnParentChanged
{
    void OnParentChanged();
}
