/*
 * Builds the settings prompt in two flavours, which differ in the words of the brass button, in
 * what stands above it and in where the keyboard focus begins. Build makes one
 * SettingsPromptBehaviour, and the helpers for sound and picture create the controls, store them
 * in its fields and lead their changes back to its Event methods. So these helpers must have run
 * before anything reads a control from those fields, as the choice of the first focus does.
 * Positions are fixed numbers from the panel's top left corner.
 */
using marro;
using ravirorade.menus.commands;
using ravirorade.settings;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;
using static Tricks.Menus.SettingsRows;

[assembly: RunAtStart(typeof(SettingsTemplate), nameof(SettingsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>One page in two columns: what can be set on the left, where one can go on the right.</summary>
internal static class SettingsTemplate
{
    /// <summary>
    /// The left column ends at 43 + 441 = 484. This one ends at 535 + 321 = 856, which leaves 42 of
    /// the panel's 898, about the margin on the left.
    /// </summary>
    private const float Right = 535;
    private const float RightWidth = 321;

    public static void Register()
    {
        // The figures need nothing from the settings, so the argument is dropped.
        Templates.For<SettingsPrompt>(static () => Build("settings.done", static _ => Company(), beginsAtDone: false), PromptFlavors.Frontend);
        // The ways out are given the settings behaviour, and the focus begins at the button that
        // leads back.
        Templates.For<SettingsPrompt>(static () => Build("settings.back", WaysOut.Build, beginsAtDone: true), PromptFlavors.Playmat);
    }

    /// <param name="doneKey">The words of the brass button, which always closes the settings.</param>
    /// <param name="corner">Builds what stands between the help and that button.</param>
    /// <param name="beginsAtDone">Whether keys begin at that button, beside the ways out of a game, and not at what can be set.</param>
    private static SceneObject Build(string doneKey, Func<SettingsPromptBehaviour, SceneObject> corner, bool beginsAtDone)
    {
        var settings = new SettingsPromptBehaviour();
        var close = new Button().Calls(settings, static settings => settings.Event_Back());
        var rules = new Button().Calls(settings, static settings => settings.Event_ShowRules());
        var feedback = new Button().Calls(settings, static settings => settings.Event_SendFeedback());
        var account = new Button().Calls(settings, static settings => settings.Event_AccountAndLogin());
        var terms = new Button().Calls(settings, static settings => settings.Event_ShowEula());
        var done = new Button().Calls(settings, static settings => settings.Event_Back());
        // The corner reaches from 339 to 339 + 196 = 535, just where the brass button begins. If
        // one moves, the other must too.
        var ways = corner(settings).At(Place.TopLeft(Right, 339, RightWidth, 196));
        // The ways are added ahead of the brass button, and the figures among them are meant to
        // stand behind it, so this order matters.
        var panel = Panels.Titled("settings.title", close).Localized().Sized(898, 624)
            .With(Sound(settings)).With(Picture(settings)).With(AccountAndHelp(account, rules, feedback))
            .With(ways, Buttons.Brass(doneKey, done).Localized().Sized(RightWidth, 56).At(Right, 535))
            .With(Foot(terms));
        // Has to follow the building of the panel: settings.musicVolume is set in Sound, and would
        // still be unset for FirstFocus before that. The rules button isn't in the list for the
        // way back, because FirstFocus looks after it.
        return Frames.Panel(panel, back: close).With(
            settings, new FirstFocus { Usual = beginsAtDone ? done : settings.musicVolume, Rules = rules },
            WayBack.To([feedback, account, terms, .. ways.GetAllBelow<Button>()]), new PanelCrossFade());
    }

    /// <summary>
    /// Rows lie 48 apart by their middles and are 44 high, which leaves 4 between them. The first
    /// middle is 68 below the heading's top, as it is in Picture.
    /// </summary>
    private static SceneObject[] Sound(SettingsPromptBehaviour settings)
    {
        var sample = new EffectsSample { Settings = settings };
        settings.musicVolume = new Slider().Calls(settings, static (settings, volume) => settings.Event_MusicVolumeChanged(volume));
        // The new volume is handed over before the sample is played, so that the sample is heard
        // at that volume.
        settings.effectsVolume = new Slider().Calls(settings, static (settings, volume) => settings.Event_SFXVolumeChanged(volume))
            .Calls(sample, static (sample, _) => sample.Play());
        // Made before the toggle that dims them, and put on their rows further down. Two are
        // needed because the rows are separate objects.
        var (music, effects) = (new CanvasGroup(), new CanvasGroup());
        settings.muteToggle = new Toggle().Calls(settings, static (settings, mute) => settings.Event_MuteVolume(mute)).Calls(music, Dim).Calls(effects, Dim);
        return
        [
            Heading("settings.sound", "bell", 0xf28a11).Sized(Width).At(Left, 111),
            Setting("settings.music", 179, Sliders.WithNumber(settings.musicVolume).Sized(347)).With(music),
            Setting("settings.effects", 227, Sliders.WithNumber(settings.effectsVolume).Sized(347).With(sample)).With(effects),
            Switch("settings.mute", 275, settings.muteToggle),
        ];

        // A muted volume can still be set.
        static void Dim(CanvasGroup volume, bool isMuted) => volume.Alpha = isMuted ? 0.45f : 1;
    }

    /// <summary>
    /// Both drop-downs are built with no options. They are kept in the behaviour's fields, as the
    /// toggles are, so that it can reach them.
    /// </summary>
    private static SceneObject[] Picture(SettingsPromptBehaviour settings)
    {
        settings.resolutionDropdown = new DropDown().Calls(settings, static (settings, option) => settings.Event_ResolutionChanged(option));
        settings.qualityDropdown = new DropDown().Calls(settings, static (settings, option) => settings.Event_QualityChanged(option));
        settings.windowedToggle = new Toggle().Calls(settings, static (settings, isOn) => settings.Event_WindowToggled(isOn));
        settings.vsyncToggle = new Toggle().Calls(settings, static (settings, isOn) => settings.Event_VSyncEnabled(isOn));
        return
        [
            Heading("settings.picture", "moon", 0x663c81).Sized(Width).At(Left, 313),
            Setting("settings.size", 381, DropDowns.Of([], settings.resolutionDropdown).Sized(291)),
            Switch("settings.windowed", 429, settings.windowedToggle),
            Setting("settings.quality", 477, DropDowns.Of([], settings.qualityDropdown).Sized(291)),
            Switch("settings.vsync", 525, settings.vsyncToggle),
        ];
    }

    /// <summary>
    /// Account and feedback depend on a service being there, while the rules can be opened
    /// regardless. The buttons are 58 apart, and the last begins at 275, above the corner at 339.
    /// </summary>
    private static SceneObject[] AccountAndHelp(Button account, Button rules, Button feedback) =>
    [
        Heading("settings.help", "key", 0x5b78ab).Sized(RightWidth).At(Right, 111),
        Buttons.Plain("settings.account", account, "player").Localized().Sized(RightWidth).At(Right, 159).ClosedUnless(RunLoginPromptFlow.HasService),
        Buttons.Plain("settings.rules", rules, "rules").Localized().Sized(RightWidth).At(Right, 217),
        Buttons.Plain("settings.feedback", feedback, "mail").Localized().Sized(RightWidth).At(Right, 275).ClosedUnless(SendFeedback.HasService),
    ];

    private static SceneObject[] Foot(Button terms)
    {
        // The label is fetched so that its size and alignment can be set after the button has been
        // made with its own style.
        var link = Buttons.Link("settings.terms", terms).Its(out Label words).Localized().Sized(200).At(Left - 10, 564);
        (words.FontSize, words.Alignment) = (14, Alignment.Left);
        // Begins at 243, past the link's end at 33 + 200 = 233, and is 441 - 200 = 241 wide, so
        // that it ends at 484 with the column.
        return [link, Texts.Line("", Letters.Note, Alignment.Right).At(Place.TopLeft(Left + 200, 564, Width - 200, 32)).With(new VersionNumberText())];
    }

    /// <summary>They stand behind the brass button, as they do behind the room's rail.</summary>
    private static SceneObject Company() => new("Company")
    {
        Figures.Standing("KeysWoodcutter", 84, 200, 0.5f), Figures.Standing("MoonsWitch", 237, 200, 0.5f), Figures.Standing("BellsMonarch", 160, 200, 0.58f),
    };

    private static SceneObject Heading(string key, string icon, int ground) =>
        Texts.Heading(key, icon, Paints.Inked(Palette.Hex(ground), Paints.Round)).Localized();

    /// <summary>Who comes back from the rules finds the keys where they left.</summary>
    private sealed class FirstFocus : PromptBehaviour<SettingsPrompt>
    {
        [Authored]
        public Selectable Usual { get; init; } = null!;

        [Authored]
        public Selectable Rules { get; init; } = null!;

        /// <summary>
        /// A starting tab of Gameplay is the sign that the reader comes from the rules; with any
        /// other the usual control is first.
        /// </summary>
        protected override void initialize() => FocusRank.MarkFirst(Prompt.StartingTab == SettingsPromptTab.Gameplay ? Rules : Usual);
    }

    /// <summary>Music is heard while its slider moves. Effects aren't, unless one is played.</summary>
    private sealed class EffectsSample : Component
    {
        /// <summary>
        /// Dragging a slider reports many changes a second; this lets through about eight.
        /// </summary>
        private const float SecondsBetween = 0.12f;

        /// <summary>
        /// Zero at first, so the first change isn't held back.
        /// </summary>
        private double nextAt;

        [Authored]
        public SettingsPromptBehaviour Settings { get; init; } = null!;

        public void Play()
        {
            // While the behaviour fills in the controls, their changes aren't the player's and
            // must stay silent. Changes that come too soon are dropped, not saved up: after a
            // sample at 10.00 one at 10.05 is silent, and one at 10.13 is heard. Unscaled time
            // keeps this going even if the game's time is slowed or stopped.
            if (Settings.IsFilling || Clock.ExactUnscaledTime < nextAt)
                return;
            nextAt = Clock.ExactUnscaledTime + SecondsBetween;
            GameSounds.Play(GameSounds.CardLand);
        }
    }
}
