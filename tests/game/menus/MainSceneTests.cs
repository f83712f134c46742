/*
 * Covers the start of the game up to the landing menu, and what the start takes from the device
 * and from stored preferences. Device facts are set before Launch or Start, whereas preferences
 * are set in a running game and take effect through Restart. The remaining tests use the started
 * game to check invitations, notices and quitting, or interrupt the start at a given frame.
 */
using localization;
using ravirorade.menus.prompts;
using ravirorade.utils;
using Stage;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.events;
using zyv.core.notifications;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;
using static localization.TextLocalization;

namespace Tests;

/// <summary>From the first picture to the landing menu.</summary>
public sealed class MainSceneTests : WholeGameTest
{
    /// <summary>
    /// The second value is what the preference holds afterwards, not what is shown: pl-PL stores
    /// xx_XX, yet the texts are English.
    /// </summary>
    [TestCase("en-GB", Locale.en_US)]
    [TestCase("pl-PL", Locale.xx_XX)]
    [TestCase("", Locale.xx_XX)]
    public void The_start_is_silent_and_English_whatever_the_device_speaks(string language, Locale stored)
    {
        Device = new DeviceFacts { Language = new(language) };
        Launch(skipsAnimations: false);
        HashSet<Type> seen = [];
        // Collects prompt types at each check before testing for the end, so a prompt that opens
        // and closes on the way is still recorded. The wait ends only when the landing prompt
        // stands alone and accepts input.
        Game.RunUntil(() =>
        {
            seen.UnionWith(Prompts.Select(prompt => prompt.GetType()));
            return Prompts is [LandingPrompt] && !IsInputBlocked;
        });

        Assert.That(seen, Is.EqualTo([typeof(LandingPrompt)]));
        Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
        Assert.That((L.LT("common.dialog.ok").ToString(), Prefs.SavedLocale.Get().Get()), Is.EqualTo(("OK", stored)));
        Assert.That(ZOVConstants.SupportedLocales, Is.EqualTo([Locale.en_US]));
        Assert.That((ClientVersion.Version, ZOVConstants.PlatformClientFirstUpper), Is.EqualTo(("1.0.0.97", "Tricks")));
        Assert.That(Scenes.FindAll<EventDispatcher>(), Has.Count.EqualTo(1));
        Assert.That(Scenes.Find<marro.GameInit>()!.initialized);
    }

    [Test]
    public void An_unsupported_language_is_looked_at_again_and_a_saved_one_is_kept()
    {
        Device = new DeviceFacts { Language = new("pl-PL") };
        Start();

        // The first start met an unsupported language. If that result were kept as a choice, the
        // new device language would be ignored here.
        Device = new DeviceFacts { Language = new("en-US") };
        Restart();
        Assert.That(TextLocalization.CurrentLocale, Is.EqualTo(Locale.en_US));

        // The device still reports en-US, so French can only come from the preference, which
        // therefore goes first.
        Prefs.SavedLocale.Set(Locale.fr_FR);
        Restart();
        Assert.That(TextLocalization.CurrentLocale, Is.EqualTo(Locale.fr_FR));
    }

    /// <summary>
    /// A stored quality of 0 is used as it is, while -1 and 77 both end as 2. Vertical sync is
    /// taken over unchanged.
    /// </summary>
    [TestCase(0, true, 0)]
    [TestCase(-1, false, 2)]
    [TestCase(77, false, 2)]
    public void The_stored_picture_settings_hold_from_the_start(int storedQuality, bool vSync, int quality)
    {
        Start();
        Prefs.QualityPreference.Set(storedQuality);
        Prefs.VSync.Set(vSync);
        Restart();

        Assert.That((Host.Screen.Quality, Host.Screen.WaitsForVerticalSync, Host.Screen.StaysAwake), Is.EqualTo((quality, vSync, true)));
    }

    [Test]
    public void Blocked_players_cannot_invite_and_without_services_there_are_no_notices()
    {
        var blocked = Guid.NewGuid();
        Start();
        Prefs.BlockedAccountIDs.Add(new AccountID(blocked));
        var invitations = Finder.FindOrThrow<PlatformProvider>().Invitations;
        // A Guid prints in lower case, so the upper-case sender checks that blocking ignores case.
        // The next sender is no Guid at all and must still get through.
        invitations.AddInvitation(new InvitationEntry { From = $"{blocked}".ToUpperInvariant() });
        invitations.AddInvitation(new InvitationEntry { From = "anybody else" });
        Assert.That(invitations.All.Select(invitation => invitation.From), Is.EqualTo(new[] { "anybody else" }));

        var notifications = Finder.FindOrThrow<Notifications>();
        // Without services the request still has to finish: Initialized becomes true with an empty
        // list, so nothing is left waiting.
        notifications.Request();
        Assert.That((notifications.Initialized, notifications.All.Count), Is.EqualTo((true, 0)));
    }

    [Test]
    public void Any_device_alone_takes_the_player_in_and_out_again([Values] With device)
    {
        Start();
        // The first press opens the question and the second answers it, as both buttons bear the
        // same word.
        Press("Quit", device);
        Press("Quit", device);

        Game.RunUntil(() => Host.HasQuit);
    }

    [Test]
    public void The_window_closes_in_whichever_frame_of_the_start([Range(0, 12)] int frames)
    {
        Launch();
        Host.RunFrames(frames);
        Restart();
    }

    [Test]
    public void A_device_with_little_memory_comes_to_the_menu_too()
    {
        Device = new DeviceFacts { SystemMemoryInMegabytes = 1000 };
        Start();

        Assert.That(Scenes.ActiveName, Is.EqualTo(SceneNames.Menus));
    }
}
