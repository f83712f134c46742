namespace Tests;

/// <summary>A match over a sound network.</summary>
public sealed class OnlineMatchTests : OnlineMatchTest
{
    [Test]
    public void A_whole_match_is_played_to_its_results()
    {
        SitDown(new() { ["victoryScore"] = "16" });
        Game.Play();
        Assert.That(Opposite.Results, Is.Not.Null);
        Assert.That(Table.gameOver);
    }
}
