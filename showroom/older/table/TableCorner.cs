/*
 * Adds a row of older buttons to the table and holds it back until the match options exist. Build
 * puts the row, inactive, below an active object with the TableCorner; OnStarted looks for the
 * options once a frame and then activates the row. Each button calls a component of its own,
 * placed on the button or, for the next game, on a parent around it.
 */
using System.Collections;
using marro.match.hud;
using ravirorade.menus;
using ravirorade.utils;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.match;
using vorn.src.menus;
using zyv.core;

namespace Tricks.Older;

/// <summary>The older buttons at the table, in a row with the usual ones. They ask what is played as they start, and so wait until that is known.</summary>
internal sealed class TableCorner : Component, IOnStartedRoutine
{
    [Authored]
    public SceneObject Row { get; init; } = null!;

    /// <summary>Its trigger is <see cref="PlaymatNextGameButton.Hint"/>'s.</summary>
    private static AnimatorController Hint => field ??= new AnimatorController()
        .State("Calm")
        .State("Hinting", new Clip().At(0.12f, Easing.Out).Scale(1.2f).At(0.36f, Easing.InOut).Scale(1))
        .GoFromAnywhere("Hinting", When.Triggered("Update"))
        .Go("Hinting", "Calm");

    public static SceneObject Build()
    {
        // Must begin inactive, or the components in it would start before there are options to
        // ask. The TableCorner can't sit in here itself, as its routine has to run meanwhile.
        var buttons = new SceneObject("Buttons", active: false)
        {
            Place.Fill(), new PBMNotifications(), Options(), Resigning(), GoingBack(), GoingOn(),
        };
        return new SceneObject("Older buttons", Finder.TAG) { Place.Fill(), new TableCorner { Row = buttons }, buttons };
    }

    public IEnumerator OnStarted()
    {
        while (MatchOptions.TryFind() is null)
            yield return null;
        Row.IsActive = true;
    }

    private static SceneObject Options()
    {
        var options = new OptionsMenuButton();
        var button = new Button().Calls(options, static options => options.OpenPlaymatOptions());
        return Round("Options", "more", "older.options", button, place: 1).With(options);
    }

    private static SceneObject Resigning()
    {
        var resigning = new PlaymatResignButton();
        var button = new Button().Calls(resigning, static resigning => resigning.Open());
        return Round("Resign", "flag", "settings.resign", button, place: 2).With(resigning);
    }

    private static SceneObject GoingBack()
    {
        var back = new PlaymatBackButton();
        var button = new Button().Calls(back, static back => back.Back());
        return Round("To the menus", "leave", "older.table.menus", button, place: 3).With(back);
    }

    private static SceneObject GoingOn()
    {
        // The animator is made here but joins the button's object below, so the hint scales the
        // button and its badge, not the whole area.
        var next = new PlaymatNextGameButton { client = ZOVConstants.PlatformClient, animator = new Animator { Controller = Hint } };
        var button = new Button().Calls(next, static next => next.GotoNextGameProvider());
        return new SceneObject("Going on", Finder.TAG)
        {
            Place.Fill(), next,
            Round("Next game", "next", "older.table.next", button, place: 4).With(next.animator).With(Badge.Of(1).Its(out next.GameCount)),
        };
    }

    /// <summary>
    /// Places are 58 apart: place 1 lies at 136, place 4 at 310. Two buttons with the same place
    /// would cover each other.
    /// </summary>
    private static SceneObject Round(string name, string icon, string key, Button button, int place) =>
        ButtonName.On(Buttons.RoundOnTable(icon, button).Named(name).At(78 + place * 58, 20), key);
}
