using tricks.vesk.enums;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>One seat of a match of the card game.</summary>
[Serializable]
public class TricksPlayerMatchInitData : PlayerMatchInitData
{
    [JsonName("startingPoints")] public int startingPoints;

    /// <summary>Cards that the player surely gets in the first round.</summary>
    [JsonName("startingCards")] public List<StartingCard> startingCards = [];
    [JsonName("winCondition")] public TricksWinCondition winCondition;

    /// <summary>Counts as the dealer before the first round, so the other player deals it and this one leads.</summary>
    [JsonName("firstDealer")] public bool isFirstDealer;

    public TricksPlayerMatchInitData() { }
    public TricksPlayerMatchInitData(string name) : base(name) { }
    public TricksPlayerMatchInitData(string name, AccountID accountID) : base(name, accountID) { }

    /// <summary>A computer player.</summary>
    public TricksPlayerMatchInitData(int aiLevel, AccountID? accountID = null, string? name = null) : base(aiLevel, accountID, name) { }

    public TricksPlayerMatchInitData(TricksPlayerMatchInitData other) : base(other)
    {
        startingPoints = other.startingPoints;
        startingCards = [.. other.startingCards];
        winCondition = other.winCondition;
        isFirstDealer = other.isFirstDealer;
    }

    public override PlayerMatchInitData Clone() => TricksClone();
    public TricksPlayerMatchInitData TricksClone() => new(this);
}
