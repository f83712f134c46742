using System.Collections;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>The offer of a practice game between the tutorials. This game has none to offer.</summary>
public sealed class RunTutorialPracticeGameFlow : Command
{
    protected override IEnumerator execute()
    {
        yield break;
    }
}

/// <summary>Asks about a saved practice game, and on a yes loads it, which takes a damaged one off the list. It starts no match.</summary>
public sealed class ContinueTutorialPracticeGameFlow : Command
{
    public const string ScenarioKey = "Practice";

    private const string savegameLocString = "practice.savedgame";

    protected override IEnumerator execute()
    {
        var question = new ConfirmOrDenyPrompt(L.LT(savegameLocString));
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, question);

        var saves = Finder.FindOrThrow<SaveMetaDataProvider>();
        if (question.Result && saves.GetMetaDataForScenarioKey(ScenarioKey) is { } entry)
            saves.LoadDataFromMeta(entry);
    }
}
