/*
 * A test server answers with a token, and both directions are checked: the username is read from
 * the answer, and the dictionary goes out as one JSON object with a matching content type.
 */
using zyv.core.platform.auth;

namespace Tests;

public sealed class GetPlatformTokenWithJSONPostTests : AccountServiceTest
{
    [Test]
    public void A_token_can_be_asked_for_in_JSON_too()
    {
        var server = ServeAnswer(200, Token);

        var request = Run(new GetPlatformTokenWithJSONPost(server.Url, new Dictionary<string, string> { ["ticket"] = "moon river" }));

        Assert.That(request.PlatformToken?.Username, Is.EqualTo("ann@example.org"));
        Assert.That((server.Visits[0].Body, server.Visits[0].Headers["content-type"]), Is.EqualTo(("""{"ticket":"moon river"}""", "application/json")));
    }
}
