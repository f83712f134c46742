/*
 * Checks the unit in which a timer is told: exactly 60 minutes stay minutes and exactly 24 hours
 * stay hours, while 90 minutes read as 2 hours.
 */
using ravirorade.utils;

namespace Tests;

public sealed class ZOVTimerUtilsTests : LobbyTest
{
    [TestCase(45, "45 min")]
    [TestCase(60, "60 min")]
    [TestCase(90, "2 hours")]
    [TestCase(24 * 60, "24 hours")]
    [TestCase(72 * 60, "3 days")]
    public void A_timer_reads_in_the_largest_unit_that_it_exceeds(int minutes, string words) =>
        Assert.That(ZOVTimerUtils.GetTimerDisplayString(TimeSpan.FromMinutes(minutes)), Is.EqualTo(words));
}
