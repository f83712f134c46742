/*
 * Checks that MatchTypeValidator passes if its list names the kind of the current match, and that
 * validateIfContainsMatch = false turns the answer round.
 */
using Stage;
using validators;

namespace Tests;

public sealed class MatchTypeValidatorTests : MatchTest
{
    [Test]
    public void It_goes_by_the_kind_of_match_at_the_table()
    {
        Game.Start(Solo());
        // Only the first list holds Solo; the third lacks it but is inverted.
        MatchTypeValidator[] all = [new() { matchTypes = ["Live", "Solo"] }, new() { matchTypes = ["Live"] }, new() { matchTypes = ["Live"], validateIfContainsMatch = false }];
        foreach (var validator in all)
            new SceneObject("Validator") { validator }.EnterScene();
        Host.RunFrames(1);
        Assert.That(all.Select(validator => validator.Valid), Is.EqualTo([true, false, true]));
    }
}
