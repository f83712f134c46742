/*
 * Fills the page when the prompt starts: the tile's data go to the provider on this object, and
 * the subpage's, completed by PageOf, go to the page's own provider. The tile's type and the
 * subpage's links decide whether the link button shows. Pressing it reports the press, acts on the
 * link and closes through the same Hide routine as Event_Hide. OnStarted must run first, since the
 * rest reads the two fields it sets.
 */
using System.Collections;
using Stage;
using Stage.UI;
using vorn.analytics.messages;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.animation;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Shows the page behind a piece of news, and leads on from there.</summary>
public sealed class DuzarozuvDetailPromptBehaviour : PromptBehaviour<DuzarozuvDetailsPrompt>, IOnStarted
{
    /// <summary>For a template whose frame doesn't move by itself.</summary>
    [Authored]
    public TriggeredBlockingAnimation? showAnimation;

    /// <inheritdoc cref="showAnimation"/>
    [Authored]
    public TriggeredBlockingAnimation? hideAnimation;

    [Authored] public Button linkButton = null!;
    [Authored] public Label linkText = null!;

    /// <summary>Above all that shows the page. What stands beside it shows the tile.</summary>
    [Authored]
    public SubscriptionProvider page = null!;

    private DataComposition data = null!;
    /// <summary>
    /// Null for a tile without a subpage. Then both link checks are false, the link button stays
    /// hidden and the page shows the tile's own data.
    /// </summary>
    private ZoreDeroTileNewsSubpageData? newsSubpageData;

    private bool HasAddress => !string.IsNullOrEmpty(newsSubpageData?.urlLink);

    private bool HasSceneLink => !string.IsNullOrEmpty(newsSubpageData?.sceneLink);

    public void OnStarted()
    {
        showAnimation.OrNone()?.Trigger();
        data = Prompt.PromptData!.Clone();
        gameObject.GetComponentForced<SubscriptionProvider>().Data = data;
        newsSubpageData = data.TryGetOne<ZoreDeroTileNewsSubpageData>();
        page.Data = newsSubpageData is null ? data : PageOf(newsSubpageData);

        // Lowered, so that the case of the incoming type doesn't matter. A type that is none of
        // the three leaves words null, which hides the button even if there is a link.
        var typeName = data.TryGetOne<ZoreDeroTypeData>()?.ZoreDeroType.ToLowerInvariant();
        var words = typeName switch
        {
            DuzaRozuvProvider.newsType or DuzaRozuvProvider.eventType => "duzarozuv.link",
            DuzaRozuvProvider.shopType => "duzarozuv.store",
            _ => null,
        };
        linkButton.gameObject.IsActive = words is not null && (HasAddress || HasSceneLink);
        linkText.Text = L.LT(words);
    }

    public void Event_LinkClicked()
    {
        DuzarozuvPromptBehaviour.Report(AnalyticsMOTDTile.LinkClicked, data);
        // An address wins over a scene link. With a scene link alone, the list of news is
        // dismissed as well, if there is one.
        if (HasAddress)
            Host.Current.OpenInBrowser(newsSubpageData!.urlLink!);
        else if (HasSceneLink)
            Scenes.Find<DuzarozuvPromptBehaviour>()?.Event_Dismiss();
        Event_Hide();
    }

    public void Event_Hide() => StartRoutine(Hide());

    /// <summary>What it lacks, it borrows from its tile.</summary>
    private DataComposition PageOf(ZoreDeroTileNewsSubpageData subpage)
    {
        var composition = subpage.GetTileSubpageData();
        if (composition.GetOne<BasicName>() is { Name: "" } title)
            title.SetName(data.TryGetOne<BasicName>()?.Name);
        if (composition.GetOne<BasicDescription>() is { Description: "" } text)
            text.SetDescriptionWithoutLocalization(data.TryGetOne<BasicDescription>()?.Description);
        // Token and text are judged and replaced as a pair, so the page never joins half of its
        // own picture to half of the tile's.
        if (composition.GetOne<TextBundleImageData>() is { ImageToken: "", ImageLocalizedText: "" } image && data.TryGetOne<TextBundleImageData>() is { } own)
            (image.ImageToken, image.ImageLocalizedText) = (own.ImageToken, own.ImageLocalizedText);
        return composition;
    }

    private IEnumerator Hide()
    {
        // The prompt stays unresolved until the animation is over; without a live one, it is
        // dismissed at once.
        if (hideAnimation.IsLive())
            yield return hideAnimation.TriggerAndBlock();
        Prompt.Dismiss();
    }
}
