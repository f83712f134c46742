using marro;
using Stage;
using Stage.Sound;
using Tricks;

[assembly: RunAtStart(typeof(GameSounds), nameof(GameSounds.Add))]

namespace Tricks;

/// <summary>
/// Everything that the game can play: <c>GameSounds.Play(GameSounds.CardLand)</c>. No file is touched before its sound is
/// first played.
/// </summary>
internal static class GameSounds
{
    // Controls that name no sounds of their own play these two.
    public const string Hover = "mouseOver";
    public const string Button = "button1";

    public const string PanelOpen = "panel-open";
    public const string PanelClose = "panel-close";
    public const string CardLift = "card-lift";
    public const string CardLand = "card-land";
    public const string CardDeal = "card-deal";
    public const string TrickYours = "trick-yours";
    public const string TrickTheirs = "trick-theirs";
    public const string LoneWitch = "lone-witch";
    public const string Pointer = "pointer";
    public const string Point = "point";
    public const string LastPoint = "point-last";
    public const string GameWon = "game-won";
    public const string GameLost = "game-lost";
    public const string MenuMusic = "menu";
    public const string TableMusic = "table";

    public static PlayingSound? Play(string name) => SoundController.Current?.Play(name);

    /// <summary>Gives the host a sound controller that outlives all scenes.</summary>
    public static void Add()
    {
        Assets.AddSource(new SoundFolder(Path.Combine(AppContext.BaseDirectory, "sounds")));
        new SceneObject("Sound") { new SoundController { Bank = MakeBank() }, new GameAudioResolver() }.EnterScene().SurviveSceneChanges();
    }

    private static SoundBank MakeBank() => new(
        new SoundCategory("Music") { Music(MenuMusic), Music(TableMusic) },
        new SoundCategory("2DAmbience"),
        // The player's slider for effects sets "UI" and the category after it; "SFX" and "VO" follow by lying below.
        new SoundCategory("UI")
        {
            Effect(Hover, "hover"),
            Effect(Button, "button"),
            Effect(PanelOpen),
            // Where one panel takes the place of another, one slide is heard.
            new SoundItem(PanelClose, PanelClose) { MostAtOnce = 1, YieldsTo = PanelOpen },
            new SoundCategory("SFX")
            {
                Effect(CardLift),
                Effect(CardLand, ThreeVoices(CardLand)),
                Effect(CardDeal, ThreeVoices(CardDeal)),
                Effect(TrickYours),
                Effect(TrickTheirs),
                Effect(LoneWitch),
                Effect(Pointer),
                Effect(Point),
                Effect(LastPoint),
            },
            new SoundCategory("VO"),
        },
        new SoundCategory("WinLoseLevelUpChallenge") { Effect(GameWon), Effect(GameLost) });

    private static SoundItem Music(string name) => new(name, name) { Loops = true, FadeIn = 1.5f, FadeOut = 1.2f, MostAtOnce = 1 };

    // A device begins all sounds of a moment together, and a heap of cards that lands as one would be heard as a shot.
    private static SoundItem Effect(string name, params string[] clips) => new(name, clips is [] ? [name] : clips) { MostAtOnce = 1 };

    private static string[] ThreeVoices(string name) => [name + "-1", name + "-2", name + "-3"];
}
