using marro;
using ravirorade.data;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using tricks.menus;
using tricks.menus.commands;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.data;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Writes the last summary for both sides of the table, and leads from it to the menus. The labels of the names should be raw.</summary>
public class EndOfGamePromptBehaviour : PromptBehaviour<EndOfGamePrompt>
{
    [Authored] public Label victory = null!;
    [Authored] public Label defeat = null!;

    [Authored] public Label localPlayerName = null!;
    [Authored] public Label localPlayerTotalPoints = null!;
    [Authored] public Transform localPlayerRoundScoreParent = null!;

    [Authored] public Label opponentPlayerName = null!;
    [Authored] public Label opponentPlayerTotalPoints = null!;
    [Authored] public Transform opponentPlayerRoundScoreParent = null!;

    /// <summary>Copied for each round of each player. Its first label gets the points, treasures included.</summary>
    [Authored] public SceneObject roundScorePrefab = null!;

    private Command? rematch;

    /// <summary>Whose facts go into the labels of the local player, and whose into the opponent's.</summary>
    protected virtual (EntityComponent Local, EntityComponent Opponent) Sides =>
        (TricksEntities.Find().GetLocalPlayer(), TricksEntities.Find().GetOpponentPlayer());

    /// <summary>Against a friend online.</summary>
    protected bool MayAskForRematch => Prompt.OptionsData.Options.IsBetweenFriends();

    /// <summary>There the friend waits for the player.</summary>
    protected GameID? FriendsRematch { get; set; }

    /// <summary>It may have opened the next ones.</summary>
    protected bool HasWonChallenge => Prompt.OptionsData.IsChallenge && EntryOf(Sides.Local).didWin;

    private static TricksMatchInitData Setup => TricksEntities.Find().Playmat!.GetAttribute(TricksAttributes.MatchInitData).Value!;

    public void Event_Next()
    {
        if (Prompt.Resolved)
            return;
        Prompt.Dismiss();
        LeadToTheMenus(Prompt.OptionsData);
    }

    /// <summary>
    /// To the next game. On this device it begins at once with the same choices, unless a challenge is won. Against a friend online
    /// it is a rematch of the same length.
    /// </summary>
    public void Event_PlayOn()
    {
        if (Prompt.Resolved || rematch is { Completed: false })
            return;
        if (MayAskForRematch)
        {
            var friend = EntryOf(Sides.Opponent);
            rematch = FriendsRematch is { } game
                ? new AcceptRematch(game, friend.playerName.AsPlayerName() ?? "")
                : new TricksRunRematchFlow(friend.accountID!, friend.playerName ?? "", Prompt.OptionsData.Options.PointsToWin(), Prompt.BeganAt);
            CommandUtil.Execute(rematch);
            return;
        }
        Prompt.Dismiss();
        if (Prompt.OptionsData.IsOnlineGame())
            LeadToTheMenus(Prompt.OptionsData, static () => new RunOnlineMatchesFlow());
        else if (HasWonChallenge)
            LeadToTheMenus(Prompt.OptionsData, static () => new RunChallengesFlow());
        else
            CommandUtil.Execute(new PlayAnotherOfflineMatch(Setup));
    }

    /// <summary>The same choices again, but against a computer of the next level.</summary>
    public void Event_PlayNextLevel()
    {
        if (Prompt.Resolved)
            return;
        Prompt.Dismiss();
        var next = Setup.Clone();
        next.players.Find(static player => !player.isHuman)!.aiLevel++;
        CommandUtil.Execute(new PlayAnotherOfflineMatch(next));
    }

    /// <param name="next">What follows there.</param>
    internal static void LeadToTheMenus(GameOptionsData match, Func<Command>? next = null)
    {
        var toTheMenus = new RunPostMatchFlow(match, returnToMenus: true).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.PlaymatOutro), rimsOnBackOrder: true);
        CommandUtil.Execute(next is null ? toTheMenus : toTheMenus.Then(() => CommandUtil.Execute(next())));
    }

    protected override void initialize()
    {
        var (own, opponents) = (EntryOf(Sides.Local), EntryOf(Sides.Opponent));
        victory.gameObject.IsActive = own.didWin;
        defeat.gameObject.IsActive = !own.didWin;
        Fill(own, localPlayerName, localPlayerTotalPoints, localPlayerRoundScoreParent);
        Fill(opponents, opponentPlayerName, opponentPlayerTotalPoints, opponentPlayerRoundScoreParent);
    }

    protected TricksGameResultsEntry EntryOf(EntityComponent player) => Prompt.Results.First(entry => entry.accountID == player.OwningPlayerID);

    private void Fill(TricksGameResultsEntry entry, Label name, Label total, Transform rounds)
    {
        name.Text = entry.playerName.AsPlayerName();
        total.Text = $"{entry.finalScore}";
        foreach (var (_, round) in entry.roundScores ?? [])
        {
            var score = roundScorePrefab.Copy(rounds);
            score.IsActive = true;
            score.GetBelow<Label>(includeInactive: true)!.Text = $"{round.endOfRoundPoints + round.treasuresTaken}";
        }
    }
}
