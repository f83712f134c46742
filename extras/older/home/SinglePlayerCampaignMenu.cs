using System.Collections;
using marro;
using Stage;
using Stage.UI;
using zyv.core;

namespace vorn.src.menus;

/// <summary>A row of campaigns, which are unlocked one after another. Without a game that counts them, all are locked.</summary>
public class SinglePlayerCampaignMenu : DialogRenderer
{
    /// <summary>The template of the buttons.</summary>
    [Authored] internal SinglePlayerCampaignButton buttonPrefab = null!;

    /// <summary>The campaigns' numbers, in the order in which they stand.</summary>
    [Authored] internal List<int> scenarioKeys = [];

    [Authored] internal ScrollView scrollRect = null!;
    [Authored] internal PoolableItem buttonContainer = null!;

    private PoolManager poolManager = null!;

    public override IEnumerator Show()
    {
        poolManager = Finder.FindOrThrow<PoolManager>();
        buttonContainer.DespawnChildren();
        yield return base.Show();

        var progression = getCampaignProgression();
        SinglePlayerCampaignButton? selected = null;
        for (var index = 0; index < campaignButtonCount(); index++)
        {
            var key = scenarioKeys[index];
            var button = spawnCampaignButton(index);
            if (isButtonSelected(key))
                selected = button;
            button.Init($"Campaign{key:00}", $"campaign.game{key}.title", unlocked: progression >= key, completed: key < progression);
        }
        yield return null;
        if (selected.IsLive())
            setButtonSelected(selected);
    }

    protected virtual int campaignButtonCount() => scenarioKeys.Count;

    protected virtual SinglePlayerCampaignButton spawnCampaignButton(int index) =>
        poolManager.Spawn(buttonPrefab, buttonContainer, buttonContainer.transform);

    /// <summary>The number of the campaign that is to be played next.</summary>
    protected virtual int getCampaignProgression() => -1;

    protected virtual bool isButtonSelected(int scenarioKey) => false;

    protected virtual void setButtonSelected(SinglePlayerCampaignButton button) { }
}
