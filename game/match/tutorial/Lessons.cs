using marro;
using ravirorade.match.tutorial;
using ravirorade.wyl;
using Stage;
using Tricks.Skins;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>What the table needs to teach the game. In any other match, nothing asks for it.</summary>
internal static class Lessons
{
    /// <summary>After the table's views, whose piles of taken tricks it lets take hints.</summary>
    public static SceneObject Build(TableLook table)
    {
        foreach (var tricks in table.Ring.gameObject.GetAllBelow<LayoutPileView>())
            tricks.gameObject.Add(new SocketsHinter());
        return new SceneObject("Lessons", Finder.TAG) { new LessonNight { Table = table }, ChartInFocus.On(table) };
    }

    /// <summary>Lets a lesson wait until the player has read a card of the template.</summary>
    /// <param name="body">Has its large view already.</param>
    public static SceneObject WithCallsToAction(this SceneObject body) =>
        body.With(new WylEntityCallToAction(), new StopEntityWylCallToAction { entityWyl = body.Get<BaseWyl>() });
}
