using zyv.core.data;

namespace Tests;

/// <summary>Messages of all assemblies share one space of names, and only here are all assemblies together.</summary>
public class MessageNamesTests
{
    [Test]
    public void No_two_messages_share_a_name() => Assert.That(ReflectionTypeInitializer.Initialize, Throws.Nothing);
}
