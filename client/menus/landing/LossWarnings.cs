using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus;

/// <summary>
/// Tells the player what the disk doesn't keep: games, or the preferences, which hold settings and achievements. Whichever way the
/// player quits, a question comes first if something would be lost.
/// </summary>
public sealed class LossWarnings : Component, IOnStartedRoutine, IRequestHandler<ExitApplicationRequest>
{
    private const float SecondsBetweenTries = 1;

    /// <summary>Above all others, since the window can be closed at any moment.</summary>
    [Authored]
    public ModalScope? Scope { get; init; }

    private static string? Loss => (Finder.FindOrThrow<SaveMetaDataProvider>().HasUnsavedGames, Host.Current.Preferences.IsFailing) switch
    {
        (true, true) => "quitapplication.unsaved.all",
        (true, false) => "quitapplication.unsaved.games",
        (false, true) => "quitapplication.unsaved.settings",
        _ => null,
    };

    /// <summary>The key of the sentence about it, or none. What the disk takes by now is written first.</summary>
    public static string? WhatIsLost()
    {
        Finder.FindOrThrow<SaveMetaDataProvider>().WriteAllThatIsLeft();
        Host.Current.Preferences.Save();
        return Loss;
    }

    public IEnumerator OnStarted()
    {
        Finder.TryFind<ExitApplicationEndorser>()?.Subscribe(this);
        if (WhatIsWrongWithPreferences() is not { } message)
            yield break;
        yield return Wait.Until(static () => Scenes.ActiveName == SceneNames.Menus);
        yield return new ShowMessage(message);
    }

    public IEnumerator Handle(ExitApplicationRequest request)
    {
        if (WhatIsLost() is not { } loss)
            yield break;

        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData(loss, "quitapplication.unsaved.title")).WithFlavor(PromptFlavors.Quit);
        var display = new DisplayGenericPrompt(Scope, question);
        CommandUtil.Execute(display);
        StartRoutine(KeepTrue(question, loss));
        while (!display.Completed && !Host.Current.IsToldToEnd)
            yield return null;
        if (question is { Resolved: true, Result: false } && !Host.Current.IsToldToEnd)
            request.Deny();
    }

    /// <summary>The player may make room before answering. The games find that out by themselves.</summary>
    private static IEnumerator KeepTrue(ConfirmOrDenyPrompt question, string? told)
    {
        while (!question.Resolved)
        {
            yield return Wait.RealSeconds(SecondsBetweenTries);
            Host.Current.Preferences.SaveMeanwhile();
            if (Loss == told)
                continue;
            told = Loss;
            question.PromptData!.GetOne<BasicDescription>().SetDescriptionWithoutLocalization(L.LT(told ?? "quitapplication.confirm.message"));
            question.PromptData.GetOne<BasicName>().SetName(L.LT(told is null ? "quitapplication.confirm.title" : "quitapplication.unsaved.title"));
        }
    }

    private static LocalizedString? WhatIsWrongWithPreferences() => Host.Current.Preferences switch
    {
        { IsOutOfReach: true } => "settings.outofreach",
        { DamagedFile: { } file } => new LocalizedString("settings.damaged", Markup.Escape(Path.GetDirectoryName(file), int.MaxValue)),
        _ => null,
    };
}
