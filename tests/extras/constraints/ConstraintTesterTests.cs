/*
 * Runs the tester component in a scene with two rules written as JSON, and checks both the log and
 * the subjects afterwards, which covers reading, checking and mending in one go.
 */
using Stage;
using zyv.constraint;

namespace Tests.constraints;

public class ConstraintTesterTests : ClientTest
{
    /// <summary>
    /// Two of the four subjects are green from the start, just within the limit of 2, so this rule
    /// logs nothing but must still hold after the mending.
    /// </summary>
    private const string AtMostTwoGreen = """
        {
            "leftOperand": { "operandType": "Count", "countPredicate": {
                "leftOperand": { "operandType": "Variable", "variableName": "color" },
                "operator": "Equals",
                "rightOperand": { "operandType": "Constant", "constantValue": 2 } } },
            "operator": "LessThanOrEqual",
            "rightOperand": { "operandType": "Constant", "constantValue": 2 },
            "failedMessage": "Too much green."
        }
        """;

    private const string KnownIds = """
        {
            "leftOperand": { "operandType": "Variable", "variableName": "id" },
            "operator": "GreaterThan",
            "rightOperand": { "operandType": "Constant", "constantValue": 1000 },
            "failedMessage": "Who is that?"
        }
        """;

    [Test]
    public void Rules_from_a_text_are_checked_and_mended()
    {
        var tester = new ConstraintTester { rulesJson = new TextAsset("Rules", $"[{AtMostTwoGreen}, {KnownIds}]") };
        new SceneObject("Tester") { tester }.EnterScene();

        Host.RunFrames();

        Assert.That(Logged, Is.EqualTo(new[] { "Log: Who is that?", "Log: Rule failed: id greaterthan 1000", "Log: Solver has succeeded in solving, yay!" }));
        // Only id 6 broke a rule, as it isn't above 1000. It becomes 1234, which is in the id
        // domain.
        Assert.That(string.Join(", ", tester.Subjects), Is.EqualTo("1234 Blue, 6886 Red, 6886 Green, 9999 Green"));
    }
}
