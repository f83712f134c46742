using System.Collections;
using Networking.selection.messages;
using Networking.selection.targetresponse;
using Vesk.entities.ai;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk.entities;

/// <summary>
/// A player of the match, who owns itself and all that lies below it. It can also answer without a person: for a
/// computer player, for somebody who takes too long, and for somebody who left.
/// </summary>
/// <remarks>The answers here are drawn at random. A game with a better opponent overrides <see cref="Decide"/>.</remarks>
public class PlayerEntity : Entity, IAIPlayer
{
    public AccountID AccountID { get; }

    /// <summary>How often in a row the player's time ran out. It starts at 1, so a newcomer has one chance less.</summary>
    public int ConsecutiveAITimeouts { get; set; } = 1;

    public bool IsAI => GetAttributeValue(JYAttributes.IsAIPlayer, false);

    public PlayerEntity(Match m, AccountID accountID, string name) : base(m, name)
    {
        AccountID = accountID;
        OwningPlayer = this;
    }

    public PlayerEntity(PlayerEntity other, AccountID accountID, string name) : base(other, name)
    {
        AccountID = accountID;
        OwningPlayer = this;
    }

    public PlayerEntity(SerializedEntity se, Match m, Entity? parent) : base(se, m, parent)
    {
        AccountID = se.OwningPlayerID ?? throw new ArgumentException($"The saved player {se.EntityName} has no account.");
        SetPlayer(this);
    }

    /// <summary>Runs just before the player is asked to answer by itself.</summary>
    public virtual Action GetPlayerPreAIDecisionAction(SelectionMessage sm) => Match.Nothing;

    /// <summary>Answers as soon as the rules wait for exactly this answer, and ends with the request. One look at each step.</summary>
    public virtual IEnumerator SelectFrom(SelectionMessage selection, Match match)
    {
        do
            yield return null;
        while (!TrySettle(selection, match));
    }

    /// <summary>False while the request is still to come.</summary>
    private bool TrySettle(SelectionMessage selection, Match match)
    {
        // No other answer may move the cards while the player looks at them.
        lock (match.RulesLock)
        {
            if (match.MatchDisposed || !match.HasPendingResponse(selection.Counter))
                return match.IsRequestOver(selection);

            try
            {
                Decide(selection, match);
            }
            catch (Exception exception)
            {
                AnswerDespite(exception, selection, match);
            }
            return true;
        }
    }

    /// <summary>Whatever went wrong, the others still wait for this answer.</summary>
    internal void AnswerDespite(Exception failure, SelectionMessage selection, Match match)
    {
        Logging.Debug.LogException(failure);
        if (match.HasPendingResponse(selection.Counter))
            DefaultRandomChoice(selection, new AIChoiceContext(match, selection));
    }

    /// <summary>Gives the answer that the rules now wait for. Nothing else enters the match meanwhile.</summary>
    protected virtual void Decide(SelectionMessage selection, Match match) =>
        DefaultRandomChoice(selection, new AIChoiceContext(match, selection));

    /// <summary>Answers at random. Without an answer the rules go on waiting.</summary>
    public virtual void DefaultRandomChoice(SelectionMessage selection, AIChoiceContext context)
    {
        if (DetermineDefaultRandomChoice(selection, context) is { } answer)
            context.match.Write(answer, null);
    }

    public object? DetermineDefaultRandomChoice(SelectionMessage? selection, AIChoiceContext context) =>
        new RandomAnswer(this, context.match.Random, context.match.AIRandom).To(selection);

    /// <summary>The answer for a source that offers no targets.</summary>
    public virtual IEnumerable<TargetResponse> MakeEmptyResponse(EntityID selected) => [new EntityListTargetResponse()];
}

/// <summary>Whoever can answer a request by itself.</summary>
public interface IAIPlayer
{
    IEnumerator SelectFrom(SelectionMessage selection, Match match);
}
