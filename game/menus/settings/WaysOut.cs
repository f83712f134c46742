using localization;
using ravirorade.settings;
using Stage;
using Stage.UI;
using Tricks.Look;
using tricks.match;
using Tricks.Skins;
using zyv.core;
using zyv.core.match;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Menus;

/// <summary>"This game" in the settings: the ways from the table to the menus, in words that are true for the kind of game.</summary>
internal sealed class WaysOut : PromptBehaviour
{
    [Authored] private GlxLocalizer resignWords = null!;
    [Authored] private SceneObject saving = null!;
    [Authored] private GlxLocalizer savingNote = null!;
    [Authored] private SceneObject tutorialNote = null!;

    public static SceneObject Build(SettingsPromptBehaviour settings)
    {
        var ways = new WaysOut { tutorialNote = Note("settings.tutorial.note", y: 104) };
        var resign = new Button().Calls(settings, static settings => settings.Event_ResignGame());
        var save = new Button().Calls(settings, static settings => settings.Event_SaveAndExitGame());
        settings.saveAndExitButton = ways.saving = new SceneObject("Saving")
        {
            Place.Fill(),
            Buttons.Plain("settings.save", save, "save").Localized().At(Place.AlongTop(46, y: 104)),
            Note("settings.save.note", y: 158).Its(out ways.savingNote),
        };
        return new SceneObject("This game")
        {
            ways,
            Texts.Heading("settings.game", "cards", Paints.Inked(Palette.BrassDark, Paints.Round)).Localized().At(Place.AlongTop(36)),
            Buttons.Danger("settings.resign", resign).Localized().At(Place.AlongTop(46, y: 46)).Its(out ways.resignWords),
            ways.saving, ways.tutorialNote,
        };
    }

    protected override void initialize()
    {
        var game = MatchOptions.TryFind();
        resignWords.LocKey = game switch
        {
            { IsTutorial: true } => "settings.tutorial.leave",
            { IsPassAndPlay: true } => "settings.fortwo.end",
            { IsOfflineMatch: false } when CalledOffGame.IsStillPossible => "multiplayer.calloff",
            _ => "settings.resign",
        };
        savingNote.LocKey = game switch
        {
            _ when MatchModel.Find().GameID is { } id && Finder.FindOrThrow<SaveMetaDataProvider>().IsUnsaved(id) => "settings.save.note.unsaved",
            { IsChallenge: true } => "settings.save.note.challenge",
            { IsOfflineMatch: false } => "settings.save.note.online",
            _ => "settings.save.note",
        };

        // It always starts anew, so to save it would promise too much.
        tutorialNote.IsActive = game is { IsTutorial: true };
        saving.IsActive &= !tutorialNote.IsActive;
    }

    /// <summary>Wider than the buttons: in a small window its letters don't shrink along with them.</summary>
    private static SceneObject Note(string key, float y) =>
        Texts.Line(key, Letters.Note, Alignment.Centre).Localized().At(Place.AlongTop(22, y, left: -24, right: -24));
}
