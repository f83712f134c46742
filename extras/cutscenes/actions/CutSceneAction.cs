using Stage;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>A step of the <see cref="CutScene"/> beside which it lies. Its text says what it does.</summary>
public abstract class CutSceneAction : Component
{
    /// <summary>In seconds of game time.</summary>
    [Authored]
    public float initialDelay;

    /// <inheritdoc cref="initialDelay"/>
    [Authored]
    public float postDelay;

    /// <summary>Whether the next action begins only after this one.</summary>
    [Authored]
    public bool wait = true;

    protected static CutSceneManager Manager => Finder.FindOrThrow<CutSceneManager>();

    public abstract override string ToString();

    public virtual CutSceneCommand GetCommand() => GetCommand(null);

    public virtual CutSceneCommand GetCommand(CutsceneContext? context) => new(this, context ?? new CutsceneContext());

    /// <summary>Makes the command that carries it out, or none.</summary>
    public virtual Command? Play() => null;

    /// <param name="context">That of the run.</param>
    public virtual Command? Play(CutsceneContext context) => Play();
}
