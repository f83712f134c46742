using zyv.core.data;

namespace Tests;

/// <summary>Messages of all assemblies share one space of names, and only here are all assemblies together.</summary>
public class MessageNamesTests
{
    [Test]
    public void No_two_messages_share_a_name()
    {
        Assert.That(ReflectionTypeInitializer.Initialize, Throws.Nothing);

        // By name: a class named here would bring its assembly into the search, whether the game does or not.
        Assert.That(ReflectionTypeInitializer.Types.Select(type => type.Assembly.GetName().Name).Distinct(),
            Is.SupersetOf(["Foundation", "Rules.Engine", "Rules.Tricks", "Client"]));
    }
}
