using Vesk.entities.ai;
using Vesk.gameLogs;
using Vesk.mathLib;
using Vesk.reactions;
using Vesk.stackmodifiers;
using Vesk.triggers;
using Vesk.tutorialScripts;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk.attributes;

/// <summary>
/// The attributes of the rules engine. Their keys are the format of saves and messages: never change one.
/// </summary>
/// <remarks>
/// <see cref="Name"/>, <see cref="ScreenName"/> and <see cref="ScreenNameID"/> are the core attributes under a second name.
/// Others that share a name with a core attribute have a key of their own and hold something else.
/// </remarks>
public static class JYAttributes
{
    // Players, their turns and what modifies them.
    public static readonly AttributeDefinition<Dictionary<int, int>> AccountSettings = new(10230);
    public static readonly AttributeDefinition<LocalizableText> Name = new(10140);
    public static readonly AttributeDefinition<LocalizableText> Description = new(10141);
    public static readonly AttributeDefinition<AccountID> CurrentTurnPlayer = new(1200110);
    public static readonly AttributeDefinition<int?> Level = new(10330);
    public static readonly AttributeDefinition<List<StackModifier>> ModifierStack = new(300037);
    public static readonly AttributeDefinition<int?> OnTurn = new(1200070);
    public static readonly AttributeDefinition<Dictionary<int, int>> ChallengeProgress = new(1200140);
    public static readonly AttributeDefinition<string> ScreenName = new(10360);
    public static readonly AttributeDefinition<string> ScreenNameID = new(10361);
    public static readonly AttributeDefinition<int?> Points = new(1200100);
    public static readonly AttributeDefinition<List<OpponentReaction>> Reactions = new(300076);
    public static readonly AttributeDefinition<int?> TriggerPhases = new(300035);
    public static readonly AttributeDefinition<List<IntentFitness>> Synergies = new(300075);
    public static readonly AttributeDefinition<Dictionary<EntityID, StackModifier>> ModifierMap = new(300090);
    public static readonly AttributeDefinition<bool?> IsAIPlayer = new(300093);

    // The playmat and its triggers.
    public static readonly AttributeDefinition<List<ArchetypeID>> NeighborArchs = new(600000);
    public static readonly AttributeDefinition<List<EntityID>> NeighborEntities = new(600001);
    public static readonly AttributeDefinition<List<Trigger>> Triggers = new(300104);
    public static readonly AttributeDefinition<int?> SelectionCounter = new(600002);

    // A player's client, and the events of a presentation.
    public static readonly AttributeDefinition<int?> AILevel = new(300092);
    public static readonly AttributeDefinition<string> ClientVersion = new(10571);
    public static readonly AttributeDefinition<string> ClientPlatform = new(10572);
    public static readonly AttributeDefinition<List<string>> GeneralEvents = new(1200101);

    // The log of a match, and what can be undone.
    public static readonly AttributeDefinition<List<SerializedGameLog>> GameLogs = new(600003);
    public static readonly AttributeDefinition<LocalizableTextVariables> LogText = new(600004);
    public static readonly AttributeDefinition<int?> LogIndex = new(600005);
    public static readonly AttributeDefinition<List<int>> LogIndices = new(1200105);
    public static readonly AttributeDefinition<EntityID> UndoAbility = new(610032);
    public static readonly AttributeDefinition<ActionUndoID> ActionUndoID = new(1200106);
    public static readonly AttributeDefinition<int?> ActionLogUndoIndex = new(1200107);

    // Places and movements.
    public static readonly AttributeDefinition<ZyvVector2?> Position2 = new(600006);
    public static readonly AttributeDefinition<ZyvVector3?> Position3 = new(600007);
    public static readonly AttributeDefinition<int?> Direction = new(600008);

    // Turns, selections and scenarios.
    public static readonly AttributeDefinition<AccountID> PassedToPlayerID = new(500102);
    public static readonly AttributeDefinition<int?> AbilityExecutionState = new(600010);
    public static readonly AttributeDefinition<ZyvVector2?> Velocity2 = new(600011);
    public static readonly AttributeDefinition<ZyvVector3?> Velocity3 = new(600012);
    public static readonly AttributeDefinition<int?> SelectionPromptOptions = new(600013);
    public static readonly AttributeDefinition<Objective[]> Objectives = new(500051);
    public static readonly AttributeDefinition<int[]> CompletedObjectives = new(500052);
    public static readonly AttributeDefinition<bool?> CompletedScenarioTasks = new(500053);

    /// <summary>All of them, in the order above.</summary>
    public static IAttributeDefinition[] DefinitionsList() => AttributeDefinitionTable.MembersOf(typeof(JYAttributes));
}
