using System.Text.Json.Nodes;
using Vesk.json;
using Vesk.messages;
using zyv.core.data;

namespace Tests.messages;

/// <summary>
/// Servers, saves and other versions of the game rely on the exact form of each message, so every one stands in samples/ as
/// a text written by hand. A member that is renamed, moved or forgotten changes what comes back.
/// </summary>
public class MessageSamplesTests
{
    [TestCaseSource(nameof(Samples))]
    public void What_is_read_is_written_the_same(string name, string text)
    {
        var type = ReflectionTypeInitializer.Types.Single(type => type.Name == name);

        var read = JSON.Deserialize(text, type);

        Assert.That(read, Is.TypeOf(type));
        Assert.That(Compact(JSON.ToJSON(read)), Is.EqualTo(text));
    }

    [Test]
    public void Every_message_has_a_sample()
    {
        var samples = string.Concat(SampleFiles().Select(File.ReadAllText));
        var forgotten = MessageNames().Where(name => !samples.Contains($"\"{name}\""));

        Assert.That(forgotten, Is.Empty);
    }

    [TestCaseSource(nameof(MessageNames))]
    public void A_message_that_arrives_empty_can_be_logged(string name)
    {
        var message = JSON.Deserialize($$$"""{"name":"{{{name}}}","value":{}}""");

        Assert.That(message, Is.Not.InstanceOf<Dictionary<string, object?>>());
        Assert.That(message!.ToString, Throws.Nothing);
    }

    private static IEnumerable<TestCaseData> Samples()
    {
        foreach (var file in SampleFiles())
        {
            foreach (var sample in JsonNode.Parse(File.ReadAllText(file))!.AsArray())
            {
                var name = (string)sample!["name"]!;

                // Records that are no messages travel without the envelope.
                var text = MessageNames().Contains(name) ? sample : sample["value"]!;
                yield return new TestCaseData(name, text.ToJsonString()).SetArgDisplayNames(Path.GetFileNameWithoutExtension(file), name);
            }
        }
    }

    private static IEnumerable<string> MessageNames() =>
        typeof(GameMessage).Assembly.GetExportedTypes()
            .Where(type => !type.IsAbstract)
            .Select(TypeHelper.MessageNameFromType)
            .OfType<string>();

    internal static string[] SampleFiles() => Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "messages", "samples"));

    private static string Compact(string json) => JsonNode.Parse(json)!.ToJsonString();
}
