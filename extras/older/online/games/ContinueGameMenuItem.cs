/*
 * Shows one game in the list and carries out what the player does with it. Configure has to run
 * with metadata first, because the status, the names and both actions read what it stores.
 * StartGame hands a running game to the parent menu, or shows the results of one that is over.
 * DismissGame resigns on the server and, if that succeeds, raises OnDismiss and removes the row.
 */
using System.Collections;
using marro.src.account;
using ravirorade.menus.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.menus;

namespace ravirorade.menus;

/// <summary>A row of the <see cref="ContinueGameMenu"/>: who plays, whose turn it is and for how long, and the ways into the game and out of it.</summary>
public class ContinueGameMenuItem : Component
{
    private const string StatusParameter = "GameStatus";
    private const string DisabledParameter = "Disabled";
    private const string CloseTrigger = "GameClose";
    private const string ProgressParameter = "Progress";
    private const float ClosingSeconds = 0.3f;

    /// <summary>As long as a player may take for a turn, in milliseconds.</summary>
    private const long threeDays = 259_200_000;

    [Authored] internal Animator? animator;
    [Authored] internal PlayerListRenderer playerListRenderer = null!;

    /// <summary>Shows how much of the time for the turn is over.</summary>
    [Authored] internal Animator? timerProgress;

    [Authored] internal Label? timerLabel;

    private GameID gameID = null!;
    private AccountID myAccountID = null!;
    /// <summary>
    /// Set from the question until the routine ends, so that pressing again can't ask or resign
    /// twice.
    /// </summary>
    private bool isDismissing;

    public enum GameStatus { YourTurn = 0, TheirTurn = 1, Over = 2 }

    /// <summary>The game has left the list.</summary>
    public WiredEvent<ContinueGameMenuItem> OnDismiss { get; } = new();

    public SaveMetaData? SaveMetaData { get; private set; }

    protected string Client { get; private set; } = "";

    protected ContinueGameMenu parent { get; private set; } = null!;

    public virtual void Configure(SaveMetaData? metaData, string client, ContinueGameMenu parent)
    {
        (Client, this.parent) = (client, parent);
        // Without metadata only the client and the parent are set, and the animator, time and
        // player list stay as they were.
        if (metaData is null)
            return;
        (SaveMetaData, gameID, myAccountID) = (metaData, metaData.gameID!, AccountUtils.GetLocalAccountID());
        animator?.SetInt(StatusParameter, (int)GetGameStatus());
        animator?.SetBool(DisabledParameter, GetGameStatus() == GameStatus.TheirTurn);
        ShowTime(metaData);
        var players = metaData.names ?? [];
        // A divider follows each player but the last: of three players, those at 0 and 1 get one.
        playerListRenderer.Init([.. players.Select((player, index) => Describe(player, hasNext: index < players.Count - 1))]);
    }

    /// <summary>
    /// A game without an active player counts as over. GetGameStatus tests this first, so such a
    /// game is neither the player's turn nor another's.
    /// </summary>
    public bool IsGameOver() => SaveMetaData!.activePlayer is null;

    public GameStatus GetGameStatus() =>
        IsGameOver() ? GameStatus.Over : SaveMetaData!.myTurn(myAccountID) ? GameStatus.YourTurn : GameStatus.TheirTurn;

    public void StartGame()
    {
        if (IsGameOver())
            showGameResults();
        else
            parent.ReconnectTo(gameID);
    }

    public void DismissGame()
    {
        if (!isDismissing)
            StartRoutine(DismissGameCoroutine());
    }

    /// <summary>For a game that has results to show.</summary>
    protected virtual void showGameResults() { }

    /// <param name="row">Of a person whose turn it isn't.</param>
    protected virtual void setHumanPlayerName(PlayerListData row, string name) => row.playerName = name;

    private void ShowTime(SaveMetaData game)
    {
        var elapsed = Host.Current.Time.GetUtcNow().UtcDateTime - UnixTimeUtil.DateTimeFromMilliseconds(game.lastMove);
        // The share of three days since the last move: after 36 hours it is 129,600,000 /
        // 259,200,000 = 0.5. Clamping keeps it at 1 once the time is up, and at 0 if the local
        // clock is behind the time of the move.
        timerProgress?.SetFloat(ProgressParameter, Scalar.Clamp01((float)(elapsed.TotalMilliseconds / threeDays)));
        timerLabel?.Text = IsGameOver() ? "" : L.LT("turn.indicator", Markup.Escape(game.NameForAccountID(game.activePlayer)))!;
    }

    private PlayerListData Describe(AccountIDUsernameMetadata player, bool hasNext)
    {
        var name = player.username ?? "";
        var row = new PlayerListData { playerName = name, showDivider = hasNext };
        // The order matters: once the game is over all players get the same style, computer
        // players included. An empty account ID marks a computer player, whose name is a text key
        // and is translated. A person whose turn it isn't goes through setHumanPlayerName, which
        // subclasses may change.
        if (IsGameOver())
            row.style = "disabledplayer";
        else if (player.accountID == AccountID.Empty)
            (row.style, row.playerName) = ("ai", L.LT(name));
        else if (player.accountID == SaveMetaData!.activePlayer)
            (row.style, row.isTurn) = ("currentturnplayer", true);
        else
            setHumanPlayerName(row, name);
        return row;
    }

    private IEnumerator DismissGameCoroutine()
    {
        isDismissing = true;
        yield return AskAndDismiss();
        isDismissing = false;
    }

    private IEnumerator AskAndDismiss()
    {
        // Only a running game needs the question, since leaving it means resigning. One that is
        // over goes straight to the request.
        if (!IsGameOver())
        {
            var question = parent.Push<ConfirmOrCancelDialog>().WithMessage(L.LT("playonline.confirmresign"));
            yield return question.WaitUntilSeen();
            // Anything but a clear yes, a missing result included, keeps the game.
            if (question.Result != true)
                yield break;
        }

        var request = new ResignCasualGame(gameID, notifyOnFailure: false) { Client = Client };
        yield return request.WithSpinner();
        if (request.Status().Failed)
        {
            parent.ShowFailure(request.Status());
            yield break;
        }
        // Raised before the closing animation, so the menu drops the row from menuItems at once
        // and shows its notice if that was the last. From then on RemoveRows no longer reaches the
        // row, which destroys itself below.
        OnDismiss.Raise(this);
        if (animator is not null)
        {
            animator.SetTrigger(CloseTrigger);
            yield return Wait.Seconds(ClosingSeconds);
        }
        gameObject.Destroy();
    }
}
