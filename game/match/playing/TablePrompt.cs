using ravirorade.match.selection;
using ravirorade.match.tutorial;
using Stage;
using Stage.Animation;
using Stage.UI;
using tricks.match;
using Tricks.Motion;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.match;
using zyv.core.match.selection;
using zyv.core.settings.playerPrefs;

namespace Tricks.Matches;

/// <summary>The ivory pill above the hand. It shows the suit that was led as a chip, says so if the hand has none of it, and names and tags a card just drawn.</summary>
internal sealed class TablePrompt : SelectionPromptRenderer
{
    private const string SuitVariable = "[suit]";

    private (string Text, string? OpponentsKey) fromRules = ("", null);
    private EntityComponent[] handAtLastQuestion = [];
    private EntityComponent? drawn;
    private SceneObject? drawnTag;

    /// <summary>Markup. It stands in place of whatever the rules say, unless they ask the player.</summary>
    public string? Remark
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowAgain();
        }
    }

    private static string? NewsOfLoss => Finder.TryFind<VeskMatch>() is VeskOnlineMatch { IsAnswerLost: true } ? L.LT("table.lostanswer") : null;

    /// <summary>Gives the pill the animator that it needs.</summary>
    public static TablePrompt On(Label pill)
    {
        pill.Get<CanvasGroup>()!.Alpha = 0;
        return new TablePrompt { promptText = pill, animator = pill.gameObject.Add(new Animator { Controller = Motions.Prompt }) };
    }

    public void Pulse()
    {
        if (promptText is { enabled: true, Text: not "" } && !animator!.GetBool(TutorialPromptBehaviour.HideForTutorial))
            animator.SetTrigger(Motions.Nudge);
    }

    /// <summary>After a change of what it says of the opponent.</summary>
    public void ShowAgain() => show(fromRules.Text, fromRules.OpponentsKey);

    protected override void show(string text, string? opponentsKey)
    {
        fromRules = (text, opponentsKey);
        var isQuestion = text != "" && opponentsKey is null;
        base.show(isQuestion ? NewsOfLoss ?? AfterAbsence(text) : Remark ?? WithOpponentsName(text, opponentsKey), opponentsKey);
        drawnTag.OrNone()?.Destroy();
        drawnTag = isQuestion && drawn is not null ? DrawnTag.PutOn(drawn) : null;
    }

    protected override string wordsOf(LocalizableTextVariables prompt)
    {
        drawn = null;

        // Seen only in a resumed lesson, where the narrator has had its say. "Play any card" would not be true.
        var entities = TricksEntities.Find();
        if (Finder.FindOrThrow<ZOVSelectionResponder>().CurrentChoice is IEntityListSelection choice
            && entities.FindSelectionFilters()?.FilteredEntity(choice) is not null)
            return L.LT("table.pointedat");

        var hand = entities.GetLocalPlayer().GetOne<PlayerData>().Hand.Children;
        var newCards = hand.Except(handAtLastQuestion).ToList();
        handAtLastQuestion = [.. hand];
        if (prompt.ID == TricksPrompts.ReturnCardToDeckBottom && (newCards.Count == 1 ? newCards[0] : DrawnBeforeBreak(hand)) is { } card)
        {
            drawn = card;
            using (PrefStorage.WithoutFlush())
                Prefs.DrawnCard.Set($"{card.EntityID}");
            return TableWords.Card("table.drew", card.GetOne<CardData>().Suit, card.GetOne<CardData>().Rank);
        }

        if (prompt.ID == TricksPrompts.PickLeadCard)
            return Get<Commentary>()!.AfterNews(base.wordsOf(prompt));

        if (!Enum.TryParse(prompt.TextVars?.Apply(SuitVariable), out TricksSuits suit))
            return base.wordsOf(prompt);

        var ranks = hand.Select(static card => card.GetOne<CardData>()).Where(card => card.Suit == suit).Select(static card => card.Rank).ToList();
        var key = ranks.Count == 0 ? "table.cannotfollow"
            : prompt.ID == TricksPrompts.PlayHighestOrOne && (ranks.Count == 1 || !ranks.Contains(1)) ? "table.playhighest"
            : prompt.ID;
        return Get<Commentary>()!.AfterNews(TableWords.Prompt(key, suit));
    }

    /// <summary>Whoever leads a game's first card would else take it for granted that the opponent has come.</summary>
    private static string AfterAbsence(string question) => Finder.FindOrThrow<OpponentPresence>().IsAway && TricksEntities.Find().Playmat!.GetAttribute(JYAttributes.OnTurn).Value is null or 1
        ? $"{L.LT(Commentary.IsOpponentBeingAsked ? "table.opponent.asked" : "table.opponent.absent", Verdict.NameOf(TricksEntities.Find().GetOpponentPlayer()))}. {question}"
        : question;

    private static string WithOpponentsName(string text, string? opponentsKey) => opponentsKey switch
    {
        // The rules say so to both, and right before they ask the player.
        TricksPrompts.OpponentDeciding when !Commentary.IsOpponentsTurn => "",
        TricksPrompts.OpponentDeciding => Commentary.OpponentIs(MatchOptions.TryFind() is { IsOfflineMatch: false } ? "table.opponent.turn" : "table.opponent.card"),
        TricksPrompts.MayExchangeWithDecree + TricksPrompts.OpponentSuffix => Commentary.OpponentIs("table.opponent.quorl"),
        TricksPrompts.ReturnCardToDeckBottom + TricksPrompts.OpponentSuffix => Commentary.OpponentIs("table.opponent.woodcutter"),
        _ => text,
    };

    private static EntityComponent? DrawnBeforeBreak(IEnumerable<EntityComponent> hand) =>
        hand.FirstOrDefault(static card => $"{card.EntityID}" == Prefs.DrawnCard.Get());
}
