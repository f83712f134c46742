/*
 * Reads a ShowArrow through its base ClientAction, where the name in the JSON picks the class, and
 * checks that arguments that are left out or null both become an empty collection.
 */
using Networking.eventtriggers;
using Networking.eventtriggers.clientactions;
using Vesk.json;
using Vesk.utils.ids;

namespace Tests.runtime.triggers;

public sealed class ArrowActionsTests : ClientTest
{
    [TestCase("")]
    [TestCase(""" "kwargs":null, """)]
    public void Arrows_arrive_with_the_messages_of_a_tutorial(string noArguments)
    {
        // Three dollar signs make only triple braces interpolate, so the fourth opening brace is
        // literal JSON. The 1500 milliseconds become a delay of 1.5 seconds.
        var arrow = (ShowArrow)JSON.Deserialize<ClientAction>(
            $$$"""{"name":"ShowArrow","value":{{{{noArguments}}}"handle":"5d3b8b3e-6a2e-4a57-9d5b-3f0f5a1c2b11","waitMilliseconds":1500}}""")!;
        Assert.That(arrow.Kwargs, Is.Empty);
        Assert.That(arrow.Handle, Is.EqualTo(new ArrowID("5d3b8b3e-6a2e-4a57-9d5b-3f0f5a1c2b11")));
        Assert.That(new ArrowData(arrow.Handle!, "", null, arrow.WaitMilliseconds).Delay, Is.EqualTo(1.5f));
    }
}
