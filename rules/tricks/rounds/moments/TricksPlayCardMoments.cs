namespace tricks.vesk.enums;

/// <summary>How far the playing of one card is.</summary>
public enum TricksPlayCardMoments
{
    /// <summary>Nobody is playing a card.</summary>
    None = 0,
    Start = 10,

    // The card lies, and its power asks for a choice.
    MakeQuorlChoice = 20,
    MakeWoodcutterChoice = 30,
    MakeGiftChoice = 40,
}
