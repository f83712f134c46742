/*
 * Sends an address through both components that open links. A web address reaches the browser
 * twice, once from each, a file address is logged and not opened, and an empty or null one does
 * nothing.
 */
using marro;

namespace Tests.app.links;

public sealed class OpenURLTests : ClientTest
{
    [TestCase("https://example.org/terms?locale=en_US", true, false)]
    [TestCase("file:///bin/sh", false, true)]
    [TestCase("", false, false)]
    [TestCase(null, false, false)]
    public void Links_open_web_pages_and_nothing_else(string? address, bool opens, bool isLogged)
    {
        Managers.Add<OpenURLButton>().OpenMoreInfoUrl(address);
        Managers.Add(new URLObjectBehaviour { url = address }).Event_OpenURL();
        Host.RunFrames(1);
        Assert.That(Host.Browser.Opened.Select(page => page.AbsoluteUri), Is.EqualTo(Enumerable.Repeat(address, opens ? 2 : 0)));
        Assert.That(Logged.Any(), Is.EqualTo(isLogged));
    }
}
