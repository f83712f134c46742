namespace tricks.vesk;

/// <summary>The text keys of what a player is asked.</summary>
public static class TricksPrompts
{
    public const string PickLeadCard = "tricks.vesk.actions.PickLeadCard";
    public const string PickFollowCard = "tricks.vesk.actions.PickFollowCard";
    public const string ReturnCardToDeckBottom = "tricks.vesk.actions.ReturnCardToDeckBottom";
    public const string MayExchangeWithDecree = "tricks.vesk.actions.MayExchangeWithDecree";
    public const string PlayHighestOrOne = "tricks.vesk.actions.PlayHighestOrOne";
    public const string ChooseGiftForOther = "tricks.vesk.actions.ChooseGiftForOther";
    public const string OpponentDeciding = "tricks.vesk.actions.OpponentDeciding";

    /// <summary>After the key of a prompt: what the other player reads meanwhile.</summary>
    public const string OpponentSuffix = ".opponent";
}
