using products.rewards;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk.attributes;

/// <summary>
/// The attributes that every game has. Their keys are the format of saves and messages: never change one.
/// </summary>
public static class CoreAttributes
{
    // What an entity is and how it is called.
    public static readonly AttributeDefinition<int?> ClientStorageVersion = new(10497);
    public static readonly AttributeDefinition<LocalizableText> Name = new(10140);
    public static readonly AttributeDefinition<RewardDefinition[]> Rewards = new(10630);
    public static readonly AttributeDefinition<AbilityID> AbilityIDAttribute = new(989898);
    public static readonly AttributeDefinition<EntityID> EntityIDAttribute = new(979797);
    public static readonly AttributeDefinition<ArchetypeID[]> ReferencedArchetypeIDs = new(10001);
    public static readonly AttributeDefinition<ArchetypeID> ArchID = new(10000);

    // Steer a selection, as tutorials and scripted opponents do: "Force" names what must be chosen,
    // "Filter" the only thing that may be.
    public static readonly AttributeDefinition<EntityID> ForceSelectionStepOne = new(100050);
    public static readonly AttributeDefinition<EntityID> ForceSelectionStepTwo = new(100051);
    public static readonly AttributeDefinition<EntityID> FilterSelectionStepOne = new(100052);
    public static readonly AttributeDefinition<EntityID> FilterSelectionStepTwo = new(100053);
    public static readonly AttributeDefinition<int?> ForceIntChoice = new(100054);
    public static readonly AttributeDefinition<int?> FilterIntChoice = new(100055);
    public static readonly AttributeDefinition<bool?> FilterDone = new(100056);
    public static readonly AttributeDefinition<bool?> ForceDone = new(100057);

    // A step of a tutorial: what kind it is, what it shows and which events start it.
    public static readonly AttributeDefinition<string> TutorialScriptType = new(100058);
    public static readonly AttributeDefinition<string> DialogType = new(100059);
    public static readonly AttributeDefinition<bool?> Blocking = new(100060);
    public static readonly AttributeDefinition<string> TutorialVisualHighlight = new(100061);
    public static readonly AttributeDefinition<int?> TutorialID = new(100062);
    public static readonly AttributeDefinition<List<int>> TutorialEventTriggers = new(100063);

    // A player and the client they play on.
    public static readonly AttributeDefinition<string> SteamID = new(100065);
    public static readonly AttributeDefinition<string> ScreenName = new(10360);
    public static readonly AttributeDefinition<string> ScreenNameID = new(10361);
    public static readonly AttributeDefinition<string> ClientPlatform = new(10362);
    public static readonly AttributeDefinition<string> ClientVersion = new(10363);
    public static readonly AttributeDefinition<int?> AILevel = new(10364);

    // Texts, targets and the state of an ability.
    public static readonly AttributeDefinition<LocalizableText> GameText = new(500022);
    public static readonly AttributeDefinition<GameID> AnalyticsGameID = new(500098);
    public static readonly AttributeDefinition<EntityID> TargetEntityID = new(500099);
    public static readonly AttributeDefinition<string> TargetEntityName = new(500100);
    public static readonly AttributeDefinition<int?> AbilityExecutionState = new(500101);

    // Turns and selections.
    public static readonly AttributeDefinition<List<string>> TutorialDisabledActions = new(10365);
    public static readonly AttributeDefinition<bool?> AITakesPlayerTurn = new(100085);
    public static readonly AttributeDefinition<int?> PlayerTurnTimer = new(100086);
    public static readonly AttributeDefinition<int?> BadSelections = new(100080);
    public static readonly AttributeDefinition<bool?> SelectionStepOneOnly = new(100081);
    public static readonly AttributeDefinition<bool?> SelectionStepTwoOnly = new(100082);
    public static readonly AttributeDefinition<AccountID> CurrentTurnPlayer = new(100083);
    public static readonly AttributeDefinition<AccountID> CurrentSelectionPlayer = new(100084);

    // Presentation. The overrides tell for an entity where its movement really starts or ends, and its effect.
    public static readonly AttributeDefinition<LocalizableTextVariables> NonSelectionPromptText = new(500062);
    public static readonly AttributeDefinition<EntityID> DragTarget = new(500063);
    public static readonly AttributeDefinition<List<string>> VFXTags = new(100090);
    public static readonly AttributeDefinition<Dictionary<EntityID, EntityID>> AnimationSourceOverrides = new(100091);
    public static readonly AttributeDefinition<Dictionary<EntityID, EntityID>> AnimationDestinationOverrides = new(100092);
    public static readonly AttributeDefinition<Dictionary<EntityID, string>> VfxSequenceNameOverrides = new(100093);

    /// <summary>All of them, in the order above.</summary>
    public static IAttributeDefinition[] DefinitionsList() => AttributeDefinitionTable.MembersOf(typeof(CoreAttributes));
}
