/*
 * Checks that a VersionedProperty calls back once per real change, with the new value already
 * readable.
 */
using zyv.core.data;

namespace Tests;

public sealed class VersionedPropertyTests
{
    [Test]
    public void The_owner_hears_of_each_real_change_when_the_new_value_is_there()
    {
        List<float?> heard = [];
        VersionedProperty<float?> volume = null!;
        volume = new(() => heard.Add(volume), 1);

        // Heard are 0.5, null and 0: the first 1 equals the starting value, repeats are silent,
        // and null differs from 0.
        foreach (var value in new float?[] { 1, 0.5f, 0.5f, null, null, 0 })
            volume.Value = value;

        Assert.That(heard, Is.EqualTo(new float?[] { 0.5f, null, 0 }));
    }
}
