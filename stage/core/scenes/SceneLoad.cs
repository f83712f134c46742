namespace Stage;

/// <summary>A scene on its way. It appears between two frames, as soon as that is allowed.</summary>
public sealed class SceneLoad : Operation
{
    private const float ReadyToAppear = 0.9f;

    private bool isReady;
    private bool isDone;

    internal SceneLoad(string name, bool replaces)
    {
        Name = name;
        Replaces = replaces;
    }

    public string Name { get; }

    /// <summary>Set to false right after the call to hold the scene back; its progress then stops at 0.9.</summary>
    public bool IsActivationAllowed { get; set; } = true;

    public override bool IsDone => isDone;

    public override float Progress => isDone ? 1 : isReady ? ReadyToAppear : 0;

    /// <summary>Whether the scenes that are there make way for it.</summary>
    internal bool Replaces { get; }

    internal void MarkReady() => isReady = true;

    internal void MarkDone() => isDone = true;
}
