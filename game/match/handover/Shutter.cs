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
using Tricks.Skins;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.animation;
using zyv.core.input.context;

namespace Tricks.Matches;

/// <summary>
/// The hand-over at our table. The shutter closes once the last card lies, the players change seats behind it, and the near hand
/// shows its faces only when the new holder has confirmed. The last trick plays itself, so for that it calls both to the table.
/// </summary>
internal sealed class Shutter : PassAndPlayDialogRenderer, IWylDisabler
{
    /// <summary>Of its canvas and its keys: above the large view, and below every prompt.</summary>
    private const int Layer = 8;

    [Authored] private ShutterLook look = null!;
    [Authored] private HandCover cover = null!;
    private AccountID? newHolder;
    private bool isForBoth;
    private bool isConfirmed;

    private static TricksEntities Mirror => TricksEntities.Find();

    /// <summary>Usable only while the shutter is shut and the seats have changed, so that no double click gets past it.</summary>
    public Button Confirmation => look.Confirmation;

    /// <summary>No longer once it opens, though the button keeps its look until it has gone.</summary>
    public bool AwaitsConfirmation => Confirmation.IsUsable && !isConfirmed;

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
        screen.WithSettingsKey().With(SettingsButton.OverTable());
        screen.IsActive = false;
        shutter.text = shutter.look.Title;
        shutter.Confirmation.Calls(shutter, static shutter => shutter.Hide());
        return new SceneObject("Hand-over", Finder.TAG) { Design.Canvas(Layer), new CanvasRayCaster(), shutter, shutter.cover, screen };
    }

    public override IEnumerator Show(string name, AccountID accountID)
    {
        var wasForBoth = isForBoth;
        isForBoth = Mirror.Playmat!.IsLastTrick();
        if (isForBoth ? wasForBoth : IsNeedless(accountID))
            yield break;

        newHolder = isForBoth ? Mirror.GetLocalPlayerAccountID() : accountID;
        cover.TurnDownFor(Mirror.PlayersByAccountID[accountID]);
        yield return UntilCardsLie();
        if (!Clock.SkipsAnimations)
            yield return Wait.Seconds(Timing.TableRestsBeforeShutter);

        var previews = Finder.FindOrThrow<WylManager>();
        previews.DisableWyl(this);
        Confirmation.Interactable = isConfirmed = false;
        look.Meanwhile.Show(hasPlayed: cover.IsLifted);
        yield return base.Show(name, accountID);
        previews.EnableWyl(this);
        if (isForBoth && !Clock.SkipsAnimations)
            yield return Wait.Seconds(Timing.LastLeadRests);
    }

    public override void Hide()
    {
        if (!AwaitsConfirmation)
            return;
        isConfirmed = true;
        cover.IsLifted = !isForBoth;
        DoubleClickGuard.HoldKeys();
        base.Hide();
    }

    protected override void setTurnText(string name)
    {
        if (isForBoth)
        {
            look.ShowForBoth();
            return;
        }

        var seat = Mirror.GetPlayerIndexForAccountID(newHolder);
        var (player, other) = (Mirror.Players[seat].GetOne<PlayerData>(), Mirror.Players[1 - seat].GetOne<PlayerData>());
        look.Show(seat, name, other.Name, player.Hand.Children.Count);
    }

    protected override IEnumerator show()
    {
        yield return signal.GetWaitForSignal(Signals.Shown);
        cover.IsLifted = false;
        yield return UntilCardsLie();
        if (Mirror.GetLocalPlayerAccountID() != newHolder)
            ChangeSeats();

        Confirmation.Interactable = true;

        // A panel that the player has opened meanwhile keeps the keys.
        if (!GetBelow<CreateInputContext>()!.IsContextActive)
            yield break;
        DoubleClickGuard.HoldKeys();
        InputContextManager.Current!.RefreshSelection();
    }

    /// <summary>
    /// Whoever takes the last trick needs no device, nor does a player whose only card gives itself as a gift. After a deal or a
    /// break, somebody must take it in any case.
    /// </summary>
    private bool IsNeedless(AccountID next) => Mirror.PlayersByAccountID[next].GetOne<PlayerData>().Hand.Children.Count switch
    {
        0 => true,
        1 => cover.IsLifted,
        _ => cover.IsLifted && next == Mirror.GetLocalPlayerAccountID(),
    };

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
