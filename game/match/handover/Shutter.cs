using System.Collections;
using marro;
using ravirorade.match;
using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Motion;
using Tricks.Rooms;
using Tricks.Skins;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.animation;
using zyv.core.input.context;
using zyv.core.match.data;

namespace Tricks.Matches;

/// <summary>
/// The hand-over at our table. The shutter closes once the last card lies, the players change seats behind it, and the near hand
/// shows its faces only when the new holder has confirmed.
/// </summary>
internal sealed class Shutter : PassAndPlayDialogRenderer, IWylDisabler
{
    /// <summary>Of its canvas and its keys: above the large view, and below every prompt.</summary>
    private const int Layer = 8;

    [Authored] private ShutterLook look = null!;
    [Authored] private HandCover cover = null!;
    private AccountID? newHolder;

    private static TricksEntities Mirror => TricksEntities.Find();

    /// <summary>Usable only while the shutter is shut and the seats have changed, so that no double click gets past it.</summary>
    public Button Confirmation => look.Confirmation;

    /// <summary>No longer once it opens, though the button keeps its look until it has gone.</summary>
    public bool AwaitsConfirmation => Confirmation.IsUsable && !cover.IsLifted;

    public static SceneObject Build(TricksPlayersController seats)
    {
        var shutter = new Shutter
        {
            cover = new HandCover { NearHand = seats.localPlayer.handView.Get<PileManner>()! },
            animator = new Animator { Controller = Motions.Shutter },
            signal = new AnimationSignal(),
        };
        var screen = ShutterLook.Build().Its(out shutter.look).With(
            new HitArea(), new CanvasGroup { Alpha = 0 }, shutter.animator, shutter.signal,
            new CreateHeirarchicalInputContext { layer = Layer, suppressGlobalInput = true });

        // Keys have their own way to the settings. Could they reach the button, Enter might find the focus there.
        screen.WithSettingsKey().With(
            new SceneObject("Corner") { Place.Fill(), new TerminateHeirarchicalContextTree(), SettingsButton.AtTable() });
        screen.IsActive = false;
        shutter.text = shutter.look.Title;
        shutter.Confirmation.Calls(shutter, static shutter => shutter.Hide());
        return new SceneObject("Hand-over", Finder.TAG) { Design.Canvas(Layer), new CanvasRayCaster(), shutter, shutter.cover, screen };
    }

    public override IEnumerator Show(string name, AccountID accountID)
    {
        if (IsNeedless(accountID))
            yield break;

        newHolder = accountID;
        yield return UntilCardsLie();
        if (!Clock.SkipsAnimations)
            yield return Wait.Seconds(Timing.TableRestsBeforeShutter);

        var previews = Finder.FindOrThrow<WylManager>();
        previews.DisableWyl(this);
        Confirmation.Interactable = false;
        look.Meanwhile.Show(hasPlayed: cover.IsLifted);
        yield return base.Show(name, accountID);
        previews.EnableWyl(this);
    }

    public override void Hide()
    {
        if (!AwaitsConfirmation)
            return;
        cover.IsLifted = true;
        DoubleClickGuard.HoldKeys();
        base.Hide();
    }

    protected override void setTurnText(string name)
    {
        var seat = Mirror.GetPlayerIndexForAccountID(newHolder);
        var (player, other) = (Mirror.Players[seat].GetOne<PlayerData>(), Mirror.Players[1 - seat].GetOne<PlayerData>());
        look.Show(seat, name, other.Name, otherHoldsDevice: cover.IsLifted && Mirror.GetLocalPlayerAccountID() != newHolder, player.Hand.Children.Count);
    }

    protected override IEnumerator show()
    {
        yield return signal.GetWaitForSignal(Signals.Shown);
        cover.IsLifted = false;
        yield return UntilCardsLie();
        if (Mirror.GetLocalPlayerAccountID() != newHolder)
            ChangeSeats();

        Confirmation.Interactable = true;
        DoubleClickGuard.HoldKeys();
        if (GetBelow<CreateInputContext>()!.IsContextActive)
            InputContextManager.Current!.RefreshSelection();
    }

    /// <summary>
    /// A last card plays itself, so its player needs no device, and the round ends without a break. While both hands are covered,
    /// somebody must take the device in any case.
    /// </summary>
    private bool IsNeedless(AccountID next) => cover.IsLifted
        && (next == Mirror.GetLocalPlayerAccountID() || Mirror.PlayersByAccountID[next].GetOne<PlayerData>().Hand.Children.Count <= 1);

    private static IEnumerator UntilCardsLie()
    {
        while (Scenes.Find<PathObel>() is not null)
            yield return null;
    }

    private void ChangeSeats()
    {
        Mirror.Playmat!.GetOne<ActivePlayerData>().ActiveLocalPlayerID = newHolder;
        var views = Finder.FindOrThrow<ViewManager>();
        views.Clear();
        views.OnDeserialize();
    }
}
