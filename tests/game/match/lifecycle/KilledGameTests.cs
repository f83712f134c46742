extern alias killed;

using killed::Tests.Killed;

namespace Tests;

/// <summary>The benchmark "kills" does this a thousand times.</summary>
public class KilledGameTests
{
    [Test]
    public void A_game_whose_program_is_killed_goes_on_at_the_open_choice_or_the_one_before()
    {
        var kills = GameKill.Run(times: 6, lanes: 2);

        Assert.That(kills.Select(kill => kill.Fault), Is.EqualTo(new string?[6]));
    }
}
