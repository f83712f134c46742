using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.matchMaking;
using zyv.core;
using zyv.core.commands;
using zyv.core.input.compositeModule;
using zyv.core.platform.websocket.incoming;

namespace vorn.src.menus.friendList;

/// <summary>Challenges the friends whom the player has put into the seats.</summary>
public class CreateFriendGame : DialogRenderer
{
    private const int Seats = 3;
    private const int LevelOfComputers = 5;
    private const float LongestWait = 30;

    [Authored] protected internal Button createGameButton = null!;

    /// <summary>What the game is called by its service.</summary>
    [Authored] protected internal string Client = "";

    protected internal CreateFriendGameData gameData { get; private set; } = null!;

    protected FriendSelectMenu selectMenu => Finder.FindOrThrow<FriendSelectMenu>();

    /// <summary>Puts friends into the seats before the screen shows.</summary>
    public void Init(RosterEntry?[] setup)
    {
        GetViewModel();
        gameData.Init(setup);
        ShowWhetherReady();
    }

    public void Event_SelectFriend(int selectingForSlot)
    {
        selectMenu.Init(gameData, gameData[selectingForSlot]);
        Push<FriendSelectMenu>().ThenContinueTo(this, () => updateSlot(selectingForSlot, selectMenu.LastSelected));
    }

    public void Event_RemoveFriend(int removeFromSlot) => updateSlot(removeFromSlot, null);

    /// <summary>The game begins at the service. The player stays here, and finds it among the running games.</summary>
    public void SendChallenge()
    {
        if (createGameButton.gameObject.IsActive)
            StartRoutine(Challenge([.. gameData.slots.OfType<RosterEntry>()]));
    }

    public void Back() => StartRoutine(back());

    protected override void addDataToModel()
    {
        gameData = new CreateFriendGameData(Seats);
        model!.Composition.Add(gameData);
        createGameButton.Interactable = false;
    }

    protected override void reactToBackKey() => Back();

    protected virtual IEnumerator back()
    {
        yield return HideAndWait();
        yield return Finder.FindOrThrow<FriendListMenu>().Show();
    }

    protected void updateSlot(int slot, RosterEntry? entry)
    {
        gameData[slot] = entry;
        ShowWhetherReady();
    }

    /// <summary>A gamepad should find no button that does nothing. The mouse finds it again, whoever has hidden it.</summary>
    private void ShowWhetherReady()
    {
        createGameButton.Interactable = gameData.AnySlotsOccupied;
        createGameButton.gameObject.IsActive = gameData.AnySlotsOccupied || !Finder.FindOrThrow<CurrentInputModuleType>().IsGamepad;
    }

    private IEnumerator Challenge(RosterEntry[] friends)
    {
        var request = new RequestFriendMatch(
            [.. friends.Select(static friend => new AccountID(friend.AccountID!))], [.. friends.Select(static friend => friend.ScreenName)],
            aiCount: 0, LevelOfComputers, Client);
        yield return request.InterruptAfter(LongestWait).WithSpinner();
        if (request.Status().Failed)
        {
            var reason = Refusal.ReasonIn(request.Status(), otherwise: "dialogmessages.continuegame.failure.service");
            Push<ErrorDialog>().WithMessage(L.LT("dialogmessages.continuegame.failure", L.LT(reason)));
        }
    }
}
