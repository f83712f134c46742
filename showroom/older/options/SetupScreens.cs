/*
 * Builds the panels for sound, the two mute switches and the picture, and the question whether to
 * keep a new picture. The first three make their controls inside the dialog's fields, wrap them in
 * rows and leave size, title and way back to the shared Build. A row's place comes from the number
 * it is given, while the panel's height comes from how many rows there are, so the numbers should
 * run from 0 without gaps. The question has a box of its own instead.
 */
using marro;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using static Tricks.Menus.SettingsRows;

namespace Tricks.Older;

/// <summary>Sound and picture, each on a panel of its own. The rows are those of the settings.</summary>
internal static class SetupScreens
{
    /// <summary>
    /// This is the middle of the first row and not its upper edge.
    /// </summary>
    private const float FirstRow = 126;
    private const float Step = 48;

    public static SceneObject Sound()
    {
        var options = new SoundOptionsRenderer { musicVolumeSlider = new Slider(), soundVolumeSlider = new Slider(), MusicMuted = new Toggle(), SoundsMuted = new Toggle() };
        return Build(options, "settings.sound", options.musicVolumeSlider,
            Volume("settings.music", 0, options.musicVolumeSlider), Flip("older.sound.nomusic", 1, options.MusicMuted),
            Volume("settings.effects", 2, options.soundVolumeSlider), Flip("older.sound.noeffects", 3, options.SoundsMuted));
    }

    /// <summary>The two switches alone.</summary>
    public static SceneObject Game()
    {
        // The switches are new ones that belong to this dialog, though the keys are those of the
        // sound panel.
        var options = new GameOptionsRenderer { MusicMuted = new Toggle(), SoundsMuted = new Toggle() };
        return Build(options, "older.options.game", options.MusicMuted,
            Flip("older.sound.nomusic", 0, options.MusicMuted), Flip("older.sound.noeffects", 1, options.SoundsMuted));
    }

    public static SceneObject Picture()
    {
        // Both drop-downs are built without entries, and the dialog holds them in its fields,
        // where it can fill them.
        var options = new VideoOptionsRenderer { resolutionDropdown = new DropDown(), windowedToggle = new Toggle(), qualityDropdown = new DropDown() };
        return Build(options, "settings.picture", options.resolutionDropdown,
            Choice("settings.size", 0, options.resolutionDropdown), Flip("settings.windowed", 1, options.windowedToggle),
            Choice("settings.quality", 2, options.qualityDropdown));
    }

    public static SceneObject ConfirmPicture()
    {
        var question = new ConfirmScreenChangeDialogRenderer();
        var keep = new Button().Calls(question, static question => question.Confirm());
        // Reverting is also the way back, so leaving the question gives up the new picture and
        // does not keep it.
        var revert = new Button().Calls(question, static question => question.Cancel());
        // The box's place for the message takes the time that is left.
        var panel = PromptWords.Box(out var title, out question.timeLeftText,
            Buttons.Plain("older.picture.revert", revert).Localized().Sized(206, 54), Buttons.Brass("older.picture.keep", keep).Localized().Sized(206, 54));
        // The box comes with a title, which this question has no words for, so it is hidden.
        title.gameObject.IsActive = false;
        return Frames.Panel(panel, first: keep, back: revert).For(question);
    }

    /// <summary>
    /// The first control must be among the rows, as it gets the selection and leads up to the close
    /// button.
    /// </summary>
    private static SceneObject Build(DialogRenderer options, string title, Selectable first, params SceneObject[] rows)
    {
        var close = options.GoingBack();
        first.LeadsUpTo(close);
        // Four rows, as for sound, give a height of 126 + 4 * 48 + 20 = 338.
        var panel = Panels.Titled(title, close).Localized().Sized(Width + 2 * Left, FirstRow + rows.Length * Step + 20).With(rows);
        return Frames.Panel(panel, first, back: close).For(options);
    }

    private static SceneObject Volume(string key, int row, Slider slider) => Setting(key, Middle(row), Sliders.WithNumber(slider).Sized(347));

    private static SceneObject Choice(string key, int row, DropDown choice) => Setting(key, Middle(row), DropDowns.Of([], choice).Sized(291));

    private static SceneObject Flip(string key, int row, Toggle toggle) => Switch(key, Middle(row), toggle);

    /// <summary>
    /// Row 0 has its middle at 126 and row 3 at 126 + 3 * 48 = 270.
    /// </summary>
    private static float Middle(int row) => FirstRow + row * Step;
}
