using Stage;
using Stage.UI;
using Tricks.Gallery;
using vorn.src.menus;
using zyv.core.input.context;

namespace Tests;

/// <summary>The game with its older screens and with the services that it needs online. It begins at the older home screen.</summary>
public abstract class OlderGameTest : OnlineGameTest
{
    protected static List<DialogRenderer> Showing => Scenes.FindAll<DialogRenderer>().FindAll(static dialog => dialog.Visible);

    /// <summary>None at the table, unless one is open.</summary>
    protected static DialogRenderer? OnTop => Showing.MaxBy(static dialog => (dialog.GetAbove<Canvas>()!.SortingOrder, dialog.transform.Index));

    /// <summary>Which of <see cref="Showpieces"/> the program opens.</summary>
    protected virtual string Showpiece => "older-menus";

    protected override void Load() => Showpieces.Load(Showpiece);

    /// <summary>Runs until the home screen takes input.</summary>
    protected void Open()
    {
        Launch();
        AwaitScreen<GameSelectMenu>();
    }

    /// <summary>Runs until that screen shows alone or on top of others, and has the keys.</summary>
    protected T AwaitScreen<T>() where T : DialogRenderer
    {
        Game.RunUntil(() => OnTop is T screen && screen.GetBelow<CreateInputContext>() is { IsContextActive: true });
        return (T)OnTop!;
    }
}
