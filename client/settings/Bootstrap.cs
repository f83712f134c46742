using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vandry;

public enum BootstrapDestination
{
    MainMenu = 0,
    Playmat = 1,
    Other = 2,
}

/// <summary>
/// Lets a developer open a scene on its own: it starts the game first and remembers where the way led. In a game that runs
/// already it removes its object.
/// </summary>
public sealed class Bootstrap : Component, IOnCreated
{
    [Authored]
    public BootstrapDestination Destination;

    /// <summary>The one that started the game; none after an ordinary start.</summary>
    public static Bootstrap? instance { get => field.OrNone(); private set; }

    public void OnCreated()
    {
        if (Finder.TryFind<CommandExecutor>(out _))
        {
            gameObject.Destroy();
            return;
        }

        instance = this;
        gameObject.SurviveSceneChanges();
        Scenes.Load("Main");
    }

    /// <summary>To call when the game has started.</summary>
    public void Continue()
    {
        if (Destination == BootstrapDestination.Playmat)
            CommandUtil.Execute(MatchModel.Find().BootstrapToPlaymat(this));
    }
}
