/*
 * Reads constraint rules from a JSON text when the component starts, logs the message and the
 * wording of each broken one, and then has the solver change the four subjects in place.
 */
using Stage;
using Vesk.json;

namespace zyv.constraint;

/// <summary>Holds four things against the rules of a text, tells which are broken, and has them mended.</summary>
internal sealed class ConstraintTester : Component, IOnStarted
{
    [Authored]
    public TextAsset? rulesJson;

    public IReadOnlyList<ConstraintSubjectTestData> Subjects { get; } =
    [
        new(6, ConstraintTestColor.Blue, 0),
        new(6886, ConstraintTestColor.Red, 1),
        new(6886, ConstraintTestColor.Green, 2),
        new(9999, ConstraintTestColor.Green, 3),
    ];

    public void OnStarted()
    {
        var rules = JSON.Deserialize<List<ConstraintRule>>(rulesJson!.Text)!;
        // Broken rules are listed before solving, because Solve changes these same subjects.
        foreach (var rule in ConstraintSolver.GetFailingRules(Subjects, rules))
        {
            Log.Info(rule.failedMessage!);
            Log.Info($"Rule failed: {rule}");
        }
        if (ConstraintSolver.Solve(Subjects, rules))
            Log.Info("Solver has succeeded in solving, yay!");
    }
}
