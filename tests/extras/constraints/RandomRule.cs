/*
 * Draws random rules in two forms at once: the JSON that the solver's rules are read from, and a
 * delegate that computes the same meaning independently. Draw and DrawOperand call each other,
 * with the depth falling by one each time a rule is put inside a rule. Counts is passed upwards,
 * so a rule is marked if there is a count anywhere within it.
 */
using System.Text.Json.Nodes;
using zyv.constraint;

namespace Tests.constraints;

/// <summary>A rule as its text, and what it means, worked out without the rules' own code.</summary>
/// <param name="Value">1 or 0 for one subject among all of them.</param>
internal sealed record RandomRule(JsonObject Json, RandomRule.Meaning Value, bool Counts)
{
    public delegate int Meaning(int[][] subjects, int[] current);

    /// <summary>
    /// The place in this list is the operator's number in ConstraintOperator, so the two orders
    /// must agree. In the last three only 1 is true: with 2 and 2, "both" gives false.
    /// </summary>
    private static readonly Func<int, int, bool>[] Meanings =
    [
        (l, r) => l == r, (l, r) => l != r, (l, r) => l < r, (l, r) => l <= r, (l, r) => l > r, (l, r) => l >= r,
        (l, r) => (l, r) is (1, 1), (l, r) => l == 1 || r == 1, (l, r) => l == 0 || r == 1,
    ];

    public bool IsKept(int[][] subjects) => Array.TrueForAll(subjects, subject => Value(subjects, subject) == 1);

    /// <param name="depth">How deep rules may lie within rules.</param>
    public static RandomRule Draw(Random random, int depth)
    {
        var (left, right) = (DrawOperand(random, depth), DrawOperand(random, depth));
        var op = random.Next(Meanings.Length);
        // Half of the operators are written as numbers and half as names, so reading has to cope
        // with either.
        JsonNode written = random.Next(2) == 0 ? op : $"{(ConstraintOperator)op}";
        return new(
            new() { ["leftOperand"] = left.Json, ["operator"] = written, ["rightOperand"] = right.Json },
            (subjects, current) => Meanings[op](left.Value(subjects, current), right.Value(subjects, current)) ? 1 : 0,
            left.Counts || right.Counts);
    }

    private static RandomRule DrawOperand(Random random, int depth)
    {
        // At depth 0 only variables and constants are left, which ends the recursion. Above that,
        // half of the operands are variables, and constants, child rules and counts get a sixth
        // each.
        switch (random.Next(depth > 0 ? 6 : 4))
        {
            case < 3:
                var property = random.Next(Numbers.Names.Length);
                return new(new() { ["operandType"] = "Variable", ["variableName"] = Numbers.Names[property] }, (_, current) => current[property], false);
            case 3:
                var constant = random.Next(4);
                return new(new() { ["operandType"] = "Constant", ["constantValue"] = constant }, (_, _) => constant, false);
            case 4:
                var child = Draw(random, depth - 1);
                return new(new() { ["operandType"] = "Child", ["childRule"] = child.Json }, child.Value, child.Counts);
            default:
                var counted = Draw(random, depth - 1);
                // The inner rule is judged with each subject in turn as the current one, so the
                // outer current subject plays no part. If a is 1, 1 and 0, counting "a equals 1"
                // gives 2.
                return new(
                    new() { ["operandType"] = "Count", ["countPredicate"] = counted.Json },
                    (subjects, _) => subjects.Count(subject => counted.Value(subjects, subject) == 1),
                    true);
        }
    }
}
