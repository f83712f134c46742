using Stage;

namespace Tests;

/// <summary>Writes down every moment of its life, and does on one of them what a test asks for.</summary>
public sealed class Diary(List<string> happened, string name) : Component,
    IOnCreated, IOnActivated, IOnStarted, IEveryFrame, IAfterEveryFrame, IOnDeactivated, IOnDestroyed
{
    private readonly Dictionary<string, Action> reactions = [];

    public string Title => name;

    /// <summary>Does it at the first such moment.</summary>
    public Diary On(string moment, Action reaction)
    {
        reactions.Add(moment, reaction);
        return this;
    }

    public void OnCreated() => Write("created");
    public void OnActivated() => Write("activated");
    public void OnStarted() => Write("started");
    public void EveryFrame() => Write("frame");
    public void AfterEveryFrame() => Write("after");
    public void OnDeactivated() => Write("deactivated");
    public void OnDestroyed() => Write("destroyed");

    private void Write(string moment)
    {
        happened.Add($"{name} {moment}");
        if (reactions.Remove(moment, out var reaction))
            reaction();
    }
}
