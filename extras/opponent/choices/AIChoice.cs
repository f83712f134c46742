namespace Vesk.entities.ai;

/// <summary>
/// One candidate answer of a computer player, and how good it is. A player makes one for each ability in question, raises
/// the rank of those that prove better, and sends the best.
/// </summary>
public abstract class AIChoice(AIChoiceContext context, int rank)
{
    public AIChoiceContext context { get; } = context;
    public int rank { get; set; } = rank;

    /// <summary>A remark for the log.</summary>
    public string? notes { get; set; }

    public void SetRank(int value) => rank = value;

    /// <summary>The number in a colour that stands for the choice's own rank.</summary>
    public string colorNumber(int num)
    {
        var colour = rank switch
        {
            < 1 => "gray",
            < 20 => "yellow",
            < 80 => "orange",
            > 89 => "gray",
            _ => "green",
        };
        return $"<color={colour}>{num}</color>";
    }

    public override string ToString() => colorNumber(rank);

    public virtual void SendResponse() => throw new InvalidOperationException("Nothing to send!");

    /// <summary>Answers the request, unless the match no longer waits for that.</summary>
    protected void Send(object answer)
    {
        if (context.match.HasPendingResponse(context.selection.Counter))
            context.match.Write(answer, null);
    }
}
