using System.Collections;
using Stage;
using zyv.core.commands;

namespace match.prediction;

/// <summary>Keeps the predictions made since the offer opened, so that they can be rolled back.</summary>
public class PrescienceAuthority : Component
{
    private readonly List<IPrediction> predictions = [];

    public void Add(IPrediction prediction) => predictions.Add(prediction);

    /// <summary>Rolls nothing back.</summary>
    public void Clear() => predictions.Clear();

    /// <summary>Lets every prediction finish, then undoes them from the last to the first. Null without predictions.</summary>
    public Command? GetRewindCommandAndClear()
    {
        if (predictions.Count == 0)
            return null;

        var allCompleted = new ExecuteParallel([.. predictions.Select(prediction => new UntilPredictionCompleted(prediction))]);
        var rewinds = Enumerable.Reverse(predictions).Select(prediction => prediction.GetRewindCommand()).OfType<Command>();
        var rollback = new ExecuteSerial([allCompleted, .. rewinds]);
        predictions.Clear();
        return rollback;
    }

    public sealed class UntilPredictionCompleted(IPrediction prediction) : Command
    {
        protected override IEnumerator execute()
        {
            while (!prediction.Completed)
                yield return null;
        }
    }
}
