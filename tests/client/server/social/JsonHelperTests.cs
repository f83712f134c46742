/*
 * Checks that JsonHelper writes a token in plain ASCII and meets unreadable text with a
 * JsonException that does not quote it.
 */
using System.Text.Json;
using zyv.core.platform.authentication;
using zyv.core.platform.json;

namespace Tests;

public sealed class JsonHelperTests
{
    [Test]
    public void A_token_fits_into_a_header_whatever_the_player_is_called()
    {
        var text = JsonHelper.Serialize(new PlatformToken { Username = "Zoë 🂡", Timestamp = 1_700_000_000_000 });

        // The ë becomes one escape and the card, which lies beyond 16 bits, a surrogate pair.
        // Members of the token that were not set are left out.
        Assert.That(text, Is.EqualTo("""{"username":"Zo\u00EB \uD83C\uDCA1","timestamp":1700000000000}"""));
        Assert.That(JsonHelper.Deserialize<PlatformToken>(text)!.Username, Is.EqualTo("Zoë 🂡"));
    }

    [TestCase("")]
    [TestCase("<html>")]
    [TestCase("""{"username":"ada""")]
    [TestCase("""["ada"]""")]
    [TestCase("\"ada\"")]
    public void What_is_no_answer_is_an_exception_and_not_repeated_in_it(string text) =>
        Assert.That(() => JsonHelper.Deserialize<PlatformToken>(text), Throws.InstanceOf<JsonException>().With.Message.Not.Contains("ada"));
}
