/*
 * Fills the results dialog from its prompt's data and leads on when it closes. Initializing hands
 * that data to the base provider, keeps the players and options, and then copies a line per
 * player. Closing passes the kept options on to the landing flow.
 */
using ravirorade.data;
using Stage;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lists the players of a finished game, winners first.</summary>
public class GameResultsPromptBehaviour : PromptBehaviour<GameResultsPrompt>
{
    /// <summary>Gets all the prompt's data.</summary>
    [Authored]
    public SubscriptionProvider? baseProvider;

    /// <summary>A line. Each copy gets the name of a player.</summary>
    [Authored]
    public SubscriptionProvider? playerEntryPrototype;

    [Authored]
    public Transform? playerEntryContainer;

    protected GameResultsPlayerData[] playersData = [];
    protected GameOptionsData gameOptions = null!;

    public virtual void Event_Close()
    {
        Prompt!.Dismiss();
        // GameResultsCommand shows this dialog only after the change to the menus, so no second
        // scene change is needed.
        CommandUtil.Execute(new RunPostMatchFlow(gameOptions, returnToMenus: false));
    }

    protected override void initialize()
    {
        var data = baseProvider!.Data = Prompt!.PromptData;
        playersData = [.. data.GetMany<GameResultsPlayerData>()];
        gameOptions = data.GetOne<GameOptionsData>();
        configurePlayerEntries();
    }

    protected virtual void configurePlayerEntries()
    {
        // False sorts below true, hence descending. The sort is stable: A lost, B won, C lost
        // gives B, A, C.
        foreach (var player in playersData.OrderByDescending(player => player.didWin))
        {
            var line = playerEntryPrototype!.Copy(playerEntryContainer);
            line.Data = new DataComposition(new BasicName(player.playerName));
            line.gameObject.IsActive = true;
        }
    }
}
