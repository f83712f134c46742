/*
 * Lets a player leave or save the running game from the settings, worded for the kind of match.
 * Build makes the component first and fills its fields while it lays out the tree, and the buttons
 * call the settings behaviour rather than this component. Later initialize reads the match, picks
 * the texts and hides what does not apply. Last, a routine watches ZOVExitMatch.IsTooLate and puts
 * a closing line in place of the buttons.
 */
using System.Collections;
using localization;
using ravirorade.match.commands;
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

/// <summary>
/// "This game" in the settings: the ways from the table to the menus, in words that are true for the kind of game. They go as soon as
/// the results have arrived, which lead there themselves.
/// </summary>
internal sealed class WaysOut : PromptBehaviour
{
    [Authored] private GlxLocalizer resignWords = null!;
    [Authored] private SceneObject saving = null!;
    [Authored] private GlxLocalizer savingNote = null!;
    [Authored] private SceneObject tutorialNote = null!;
    [Authored] private SceneObject ways = null!;
    [Authored] private SceneObject end = null!;

    public static SceneObject Build(SettingsPromptBehaviour settings)
    {
        var corner = new WaysOut { tutorialNote = Note("settings.tutorial.note", y: 104) };
        var resign = new Button().Calls(settings, static settings => settings.Event_ResignGame());
        var save = new Button().Calls(settings, static settings => settings.Event_SaveAndExitGame());
        // One object in two hands: the settings hold it as their saveAndExitButton, so switching
        // it off there takes the note away along with the button.
        settings.saveAndExitButton = corner.saving = new SceneObject("Saving")
        {
            Place.Fill(),
            Buttons.Plain("settings.save", save, "save").Localized().At(Place.AlongTop(46, y: 104)),
            Note("settings.save.note", y: 158).Its(out corner.savingNote),
        };
        return new SceneObject("This game")
        {
            corner,
            Texts.Heading("settings.game", "cards", Paints.Inked(Palette.BrassDark, Paints.Round)).Localized().At(Place.AlongTop(36)),
            (corner.ways = new SceneObject("Ways")
            {
                Place.Fill(),
                Buttons.Danger("settings.resign", resign).Localized().At(Place.AlongTop(46, y: 46)).Its(out corner.resignWords),
                corner.saving, corner.tutorialNote,
            }),
            (corner.end = Texts.Paragraph("settings.game.over").Localized().At(Place.AlongTop(60, y: 50))),
        };
    }

    protected override void initialize()
    {
        var game = MatchOptions.TryFind();
        // The first arm that fits wins. An online match that can no longer be called off falls
        // through to the plain "settings.resign", and so does a null game.
        resignWords.LocKey = game switch
        {
            { IsTutorial: true } => "settings.tutorial.leave",
            { IsPassAndPlay: true } => "settings.fortwo.end",
            { IsOfflineMatch: false } when CalledOffGame.IsStillPossible => "multiplayer.calloff",
            _ => "settings.resign",
        };
        // The first arm looks at the saved data, not at the kind of game, so an unsaved challenge
        // gets the unsaved note. Without a GameID the provider is not even looked up.
        savingNote.LocKey = game switch
        {
            _ when MatchModel.Find().GameID is { } id && Finder.FindOrThrow<SaveMetaDataProvider>().IsUnsaved(id) => "settings.save.note.unsaved",
            { IsChallenge: true } => "settings.save.note.challenge",
            { IsOfflineMatch: false } => "settings.save.note.online",
            _ => "settings.save.note",
        };

        // It always starts anew, so to save it would promise too much.
        tutorialNote.IsActive = game is { IsTutorial: true };
        // Only ever takes away: if the settings have already switched the group off, it stays off.
        // The tutorial's note lies at the same height as the save button (y 104), so the two must
        // not show together.
        saving.IsActive &= !tutorialNote.IsActive;
        StartRoutine(EndWithTheGame());
    }

    private IEnumerator EndWithTheGame()
    {
        // Build leaves this line active, over the resign button, so it has to be hidden before the
        // wait. The check then runs once a frame, and the swap is not undone here.
        end.IsActive = false;
        while (!ZOVExitMatch.IsTooLate)
            yield return null;
        (ways.IsActive, end.IsActive) = (false, true);
    }

    private static SceneObject Note(string key, float y) => Texts.Line(key, Letters.Note, Alignment.Centre).Localized().At(Place.AlongTop(22, y));
}
