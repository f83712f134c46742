/*
 * Checks the constraint solver against randomly drawn rules whose meaning is worked out
 * separately, and against a few fixed cases for single attempts, wording and missing operands. The
 * random test draws rules and start values, lets the solver change the subjects in place, and
 * compares its claim with what the drawn rules mean. Where the solver gives up, a search through
 * all assignments tells a missed solution from an impossible one.
 */
using System.Text.Json.Nodes;
using tricks.vesk;
using Vesk.json;
using zyv.constraint;

namespace Tests.constraints;

public class ConstraintSolverTests
{
    private const int Subjects = 3;

    [OneTimeSetUp]
    public void StartUp() => TricksStartUp.Run();

    /// <summary>Greedy as it is, the solver may miss a solution, but must never claim one that isn't there.</summary>
    [Test]
    public void It_agrees_with_a_search_through_everything()
    {
        // The fixed seed draws the same rules and numbers in each run, so a failure can be
        // repeated; the rules' text, given as the message, shows which ones it was.
        var random = new Random(7);
        var (solved, missed, impossible, certain) = (0, 0, 0, 0);
        for (var round = 0; round < 3000; round++)
        {
            RandomRule[] meant = [.. Enumerable.Range(0, random.Next(1, 4)).Select(_ => RandomRule.Draw(random, depth: 2))];
            var text = new JsonArray([.. meant.Select(rule => rule.Json)]).ToJsonString();
            var rules = JSON.Deserialize<List<ConstraintRule>>(text)!;
            // Start values go from 0 to 4 but the domain only from 0 to 2, so a subject may begin
            // with a number that it could not be given later.
            int[][] before = [.. Enumerable.Range(0, Subjects).Select(_ => new[] { random.Next(5), random.Next(5), random.Next(5) })];
            Numbers[] subjects = [.. before.Select(values => new Numbers([.. values]))];
            // These are the very arrays that the subjects write to, so they show the outcome once
            // Solve has run. The subjects were built on copies, which keeps the start values in
            // "before" intact.
            int[][] after = [.. subjects.Select(subject => subject.Values)];

            Assert.That(
                ConstraintSolver.GetFailingRules(subjects, rules),
                Is.EqualTo(rules.Where((_, place) => !meant[place].IsKept(before))), text);

            var isSolved = ConstraintSolver.Solve(subjects, rules);

            // This binds both ways: true needs all rules kept, and false needs at least one still
            // broken.
            Assert.That(Array.TrueForAll(meant, rule => rule.IsKept(after)), Is.EqualTo(isSolved), text);
            Assert.That(before.Zip(after).All(pair => IsAllowed(pair.First, pair.Second)), text);
            if (isSolved)
                solved++;
            else if (CanBeSolved(meant, before))
                missed++;
            else
                impossible++;

            // A single rule that counts nothing looks at each subject alone. If each one meets it
            // already or after one change to a or b, even a greedy solver has to succeed, so a
            // miss is a failure here.
            if (meant is [{ Counts: false } single] && Array.TrueForAll(before, subject => CanBeMetByOneChange(single, subject)))
            {
                Assert.That(isSolved, text);
                certain++;
            }
        }
        Assert.That(new[] { solved, missed, impossible, certain }, Is.All.GreaterThan(20), "Each outcome must have come up.");
    }

    /// <summary>
    /// Blue is 1, Red 0 and Green 2, so two subjects break the first rule, yet one attempt changes
    /// only one of them. The second can't be mended, because index has no domain.
    /// </summary>
    [TestCase("color equals 2", "[6 Blue, 6886 Red, 6886 Green]", 1)]
    [TestCase("index equals 7", "[6 Blue, 6886 Red, 6886 Green]", 0)]
    public void One_attempt_mends_one_subject_or_leaves_all_as_they_were(string rule, string before, int changes)
    {
        var words = rule.Split(' ');
        var (left, right) = (Variable(words[0]), Constant(int.Parse(words[2])));
        ConstraintSubjectTestData[] subjects =
            [new(6, ConstraintTestColor.Blue, 0), new(6886, ConstraintTestColor.Red, 1), new(6886, ConstraintTestColor.Green, 2)];
        ConstraintSubjectTestData[] copies = [.. subjects.Select(subject => new ConstraintSubjectTestData(subject))];

        var isMended = new ConstraintRule { l = left, r = right }.AttemptSolve(copies);

        Assert.That(isMended, Is.EqualTo(changes > 0));
        Assert.That(copies.Zip(subjects).Count(pair => $"{pair.First}" != $"{pair.Second}"), Is.EqualTo(changes));
        Assert.That($"[{string.Join(", ", subjects.AsEnumerable())}]", Is.EqualTo(before), "A copy has values of its own.");
    }

    [Test]
    public void A_rule_reads_as_a_sentence_and_says_what_it_lacks()
    {
        var isGreen = new ConstraintRule { l = Variable("color"), r = Constant(2) };
        var rule = new ConstraintRule
        {
            l = new() { operandType = OperandType.Count, countPredicate = isGreen },
            op = ConstraintOperator.LessThanOrEqual,
            r = new() { operandType = OperandType.Child, childRule = isGreen },
        };

        Assert.That($"{rule}", Is.EqualTo("Count of (color equals 2) lessthanorequal (color equals 2)"));
        // The message has to use the operand's name in the JSON text, "rightOperand", and not the
        // field's name r.
        Assert.That(
            () => new ConstraintRule { l = Constant(1) }.Evaluate([], new Numbers([])),
            Throws.InvalidOperationException.With.Message.Contains("rightOperand"));
    }

    private static ConstraintOperand Variable(string name) => new() { operandType = OperandType.Variable, variableName = name };
    private static ConstraintOperand Constant(int value) => new() { operandType = OperandType.Constant, constantValue = value };

    private static bool IsAllowed(int[] before, int[] after) =>
        before[2] == after[2] && before.Zip(after).All(pair => pair.First == pair.Second || Numbers.Domain.Contains(pair.Second));

    /// <summary>Tries every number that each subject may have, its present one included.</summary>
    private static bool CanBeSolved(RandomRule[] rules, int[][] start, int place = 0)
    {
        // Places 0 to 5 stand for a and b of the three subjects; at 6 all are chosen and the rules
        // can be judged.
        if (place == 2 * Subjects)
            return Array.TrueForAll(rules, rule => rule.IsKept(start));

        // Place 3, for example, is b of subject 1. Index 2, the fixed number, is never reached.
        var (subject, property) = (start[place / 2], place % 2);
        var before = subject[property];
        var found = Numbers.Domain.Append(before).Distinct().ToList().Exists(value =>
        {
            subject[property] = value;
            return CanBeSolved(rules, start, place + 1);
        });
        // Put back even after a hit, since the search works on the caller's own array and the
        // caller still needs the start values.
        subject[property] = before;
        return found;
    }

    /// <summary>
    /// The empty list of subjects is good enough only for rules that don't count, which the caller
    /// checks first.
    /// </summary>
    private static bool CanBeMetByOneChange(RandomRule rule, int[] subject) => Numbers.Domain.Any(value =>
        rule.Value([], subject) == 1 || rule.Value([], [value, subject[1], subject[2]]) == 1 || rule.Value([], [subject[0], value, subject[2]]) == 1);
}
