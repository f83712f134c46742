namespace tricks.vesk;

/// <summary>What a request is about. The computer opponent decides by it.</summary>
public static class TricksPickerKinds
{
    public const string PickLeadCard = "PickLeadCard";
    public const string PickFollowCard = "PickFollowCard";
    public const string ReturnCardToDeckBottom = "ReturnCardToDeckBottom";
    public const string MayExchangeWithDecree = "MayExchangeWithDecree";
    public const string ChooseGiftForOther = "ChooseGiftForOther";
}
