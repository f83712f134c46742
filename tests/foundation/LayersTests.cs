using System.Xml.Linq;

namespace Tests;

/// <summary>
/// Keeps the rules playable without a screen: a server, a simulation or a test must never need the scene engine. And keeps
/// the game free of what it doesn't use.
/// </summary>
public class LayersTests
{
    [TestCase("foundation/Foundation.csproj", new string[0])]
    [TestCase("rules/engine/Rules.Engine.csproj", new[] { "Foundation" })]
    [TestCase("rules/tricks/Rules.Tricks.csproj", new[] { "Rules.Engine" })]
    [TestCase("stage/Stage.csproj", new string[0])]
    public void A_lower_layer_never_refers_to_a_higher_one(string project, string[] allowed) =>
        Assert.That(ReferencesOf(project), Is.EquivalentTo(allowed));

    /// <summary>Each start scans the public classes of all that is loaded, so players would wait for pieces that they never see.</summary>
    [Test]
    public void Only_their_own_tests_refer_to_the_extras()
    {
        var referring = Projects().Where(project => ReferencesOf(project).Contains("Extras"));

        Assert.That(referring, Is.EqualTo(["tests/extras/Extras.Tests.csproj"]));
    }

    private static IEnumerable<string> Projects() =>
        XDocument.Load(Path.Combine(Root(), "ThirteenTricks.slnx"))
            .Descendants("Project")
            .Select(project => (string)project.Attribute("Path")!);

    private static IEnumerable<string> ReferencesOf(string project) =>
        XDocument.Load(Path.Combine(Root(), project))
            .Descendants("ProjectReference")
            .Select(reference => Path.GetFileNameWithoutExtension((string)reference.Attribute("Include")!));

    private static string Root()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "ThirteenTricks.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests don't run inside the project.");
        return folder.FullName;
    }
}
