using System.Collections;
using marro;
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Stage;
using Stage.UI;
using tricks.match;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using Vesk.json;
using Vesk.utils.ids;

namespace Tricks.Matches;

/// <summary>
/// Much is slow the first time only: a template is built, a plan for copies or for JSON is made, code is compiled. So this does each
/// once for nothing, where the benchmark "match" has found it in a long frame.
/// </summary>
internal sealed class DryRun : Component, IOnStartedRoutine
{
    public IEnumerator OnStarted()
    {
        // Where nothing moves, nothing can stutter.
        if (Clock.SkipsAnimations)
            yield break;

        CopyTemplates($"{CardFlights.Folder}/");
        CopyTemplates($"{Templates.Folder}/{nameof(EndOfRoundPrompt)}");

        var card = new EntityID();
        Send(new SelectionWithTargets { gameID = new GameID(), selection = new(card, [new EntityListTargetResponse([card])]) });
        Send(new EndOfRoundEffect { playerEntries = [new() { accountID = new AccountID(), playerName = "", cardsPlayed = [card] }] });

        // A text with a chip in it.
        _ = Bubbles.Prompt(TableWords.Prompt("table.cannotfollow", TricksSuits.Bells)).GetBelow<Label>()!.PreferredWidth;

        // The first collection after a scene was built moves all of that scene, and would come in the midst of the deal.
        yield return Wait.Until(() => Get<EntityView>()!.data is not null);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private static void CopyTemplates(string prefix)
    {
        foreach (var template in Assets.Registered.Where(asset => asset.Name.StartsWith(prefix, StringComparison.Ordinal)).ToList())
            Assets.Require<SceneObject>(template.Name).CopyAtRest();
    }

    private static void Send(object message) => JSON.Deserialize(JSON.ToJSON(message));
}
