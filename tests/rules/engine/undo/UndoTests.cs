/*
 * Tests recording, undoing and clearing uses of abilities, and when the undo ability is offered.
 * Record plays a new entry for Ann and returns its node, and Undo plays the ability that takes
 * back the newest one. Nodes lie below the undo entity of UndoMatch until they are undone or
 * cleared, and then below its redo entity. What was reversed is read from match.Reversed.
 */
using Networking.selection.targetinformation;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.entities;
using Vesk.events;
using Vesk.undo;
using Vesk.utils.ids;

namespace Tests.Undo;

public class UndoTests
{
    private UndoMatch match = null!;
    private PlayerEntity player = null!;
    private UndoAbility<UndoMatch> undo = null!;

    [SetUp]
    public void MakeMatch()
    {
        match = new UndoMatch();
        player = match.Seat("Ann");
        match.ActiveAccountID = player.AccountID;
        undo = new UndoAbility<UndoMatch>(match);
    }

    /// <summary>
    /// The node is handed out by the call itself, while the actions that the call returns still
    /// have to be played.
    /// </summary>
    private UndoNode<UndoMatch> Record(AbilityDefinition? ability = null)
    {
        match.Play(match.CreateNewUndoEntry(player, ability, out var node));
        return node;
    }

    private void Undo() => match.Play(undo.Action(match, new Context(undo)));

    [Test]
    public void The_newest_use_is_taken_back_by_game_ability_and_identifier()
    {
        var heard = new List<object?>();
        // Counts the undo events aimed at Ann, to show below that an undo without a node raises
        // none.
        match.Play([new AnonymousAction(_ => heard.Add("played"), match).When(
            new Event("UndoAbilityPlayed").Where(context => context.Parameters["Target"] == player))]);
        var (old, newest) = (Record(), Record(new Reversible(match)));
        // With the identifier, the newest node has all three sources of reversal: the game, its
        // ability and the identifier. The old node has only the game.
        match.Play(newest.ChangeAttribute(JYAttributes.ActionUndoID, new ActionUndoID()));

        Undo();
        Assert.That(match.Reversed, Is.EqualTo(["for Ann", "by ability", "by identifier"]));
        Assert.That(match.GetLatestUndoNode(), Is.EqualTo(old));

        Undo();
        // Only one node was left, so this second call finds nothing to take back.
        Undo();
        // The first three entries belong to the newest node. The old one adds just "for Ann", and
        // the last call adds nothing.
        Assert.That(match.Reversed.Skip(3), Is.EqualTo(["for Ann"]));
        // Nodes line up in the order in which they were undone.
        Assert.That(match.GetRedoEntity().Children, Is.EqualTo([newest, old]));
        Assert.That(heard, Has.Count.EqualTo(2));
    }

    [Test]
    public void Parts_of_a_use_lie_below_it_newest_first()
    {
        var node = Record();
        // Unlike in Record, nothing is played here, so the child must be in place as soon as the
        // call returns.
        match.CreateChildUndoEntry(player, node, out var first);
        match.CreateChildUndoEntry(player, node, out var second);

        Assert.That(node.Children, Is.EqualTo([second, first]));
        // A part doesn't count as a use of its own: the latest node is still the one above.
        Assert.That(match.GetLatestUndoNode(), Is.EqualTo(node));
    }

    [Test]
    public void A_match_that_records_nothing_hands_out_loose_nodes()
    {
        match.Records = false;
        var node = Record();
        match.Play(node.ChangeAttribute(JYAttributes.LogIndices, [1]));

        // The caller still gets a node to work with, but it has no parent, isn't found as the
        // latest and causes no message.
        Assert.That((node.Parent, match.GetLatestUndoNode(), match.Sent.Count), Is.EqualTo(((Entity?)null, (UndoNode<UndoMatch>?)null, 0)));
        // Changing an attribute of a loose node has no effect, so callers needn't check whether
        // the match records.
        Assert.That(node.HasAttribute(JYAttributes.LogIndices), Is.False);
    }

    [Test]
    public void Clearing_makes_all_final_from_the_newest_on()
    {
        var nodes = new[] { Record(), Record(), Record() };
        match.Play(new ClearUndoStack<UndoMatch>(match));

        // The nodes were recorded oldest first and arrive newest first, the same order as if they
        // had been undone one by one.
        Assert.That(match.GetRedoEntity().Children, Is.EqualTo(nodes.Reverse()));
    }

    /// <summary>
    /// The values are: a node exists, the game allows it, the player is a computer, undo is
    /// offered. Each of the last three cases breaks one condition of the first.
    /// </summary>
    [TestCase(true, true, false, true)]
    [TestCase(false, true, false, false, Description = "Nothing to undo")]
    [TestCase(true, false, false, false, Description = "The game forbids it")]
    [TestCase(true, true, true, false, Description = "A computer player")]
    public void Undo_is_offered_while_it_is_possible(bool hasNode, bool allowed, bool isAI, bool offered)
    {
        if (hasNode)
            Record();
        match.AllowsUndo = allowed;
        player.SetAttribute(JYAttributes.IsAIPlayer, isAI);
        var other = new Reversible(match);
        var (map, list) = (new Dictionary<EntityID, TargetInformation[]>(), new List<AbilityDefinition> { other });

        undo.AddUndoToSelection(map, player);
        undo.AddUndoToSelection(list, player);
        // The second call must not list the ability twice.
        undo.AddUndoToSelection(list, player);

        Assert.That(map.Keys, Is.EqualTo(offered ? [undo.EntityID] : Array.Empty<EntityID>()));
        Assert.That(list, Is.EqualTo(offered ? [other, undo] : new AbilityDefinition[] { other }));
        // AsEnumerable picks the overload that returns a new sequence instead of changing the
        // collection; both must give the same result.
        Assert.That(undo.AddUndoToSelection(new AbilityDefinition[] { other }.AsEnumerable(), player), Is.EqualTo(list));
    }

    [Test]
    public void Nothing_is_offered_after_an_undo()
    {
        Record();
        var abilities = new AbilityDefinition[] { undo, new Reversible(match) };

        // Undo is already there and isn't added again, and the ability behind it is dropped.
        Assert.That(undo.AddUndoToSelection(abilities.AsEnumerable(), player), Is.EqualTo([undo]));
    }

    private sealed class Reversible(UndoMatch match) : AbilityDefinition(match, "Reversible", null), IAbilityDefinitionWithUndo<UndoMatch>
    {
        public override AbilityID GetAbilityID() => new();
        public override CostAction Cost(Match match, Context context) => new NoCostAction(match);
        public override IEnumerable<Action> Action(Match match, Context context) => [];
        /// <summary>
        /// Reaches the match through the node, and writes only when the action is played.
        /// </summary>
        public IEnumerable<Action> Undo(UndoNode<UndoMatch> node, Match match, Context context) =>
            [new AnonymousAction(_ => node.matchWithUndos.Reversed.Add("by ability"), match)];
    }
}
