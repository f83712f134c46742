using System.Collections;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes the player to the menus and says why the match didn't start. It ends while the message is still shown.</summary>
/// <param name="newMessage">Called in the menus.</param>
public sealed class StartMatchFailed(GameID? failedMatchID, Func<Command> newMessage) : Command, ILeadsElsewhere
{
    public StartMatchFailed(GameID? failedMatchID, LocalizedString reason) : this(failedMatchID, () => new ShowMessage(reason)) { }

    /// <summary>Otherwise the game's save on this device is deleted.</summary>
    public bool KeepsSave { get; init; }

    protected override IEnumerator execute()
    {
        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return new RunLandingFlow();
        if (!KeepsSave && failedMatchID is not null)
            yield return DeleteSave(Finder.FindOrThrow<SaveMetaDataProvider>(), failedMatchID);
        CommandUtil.Execute(newMessage());
    }

    private static IEnumerator DeleteSave(SaveMetaDataProvider saves, GameID gameID)
    {
        if (saves.GetSaveForGame(gameID) is not { } entry)
            yield break;
        if (saves.LoadDataFromMeta(entry) is { } save)
            yield return saves.DeleteSaveGame(save);
        else
            saves.DeleteSave(entry);
    }
}
