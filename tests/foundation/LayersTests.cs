using System.Xml.Linq;

namespace Tests;

/// <summary>
/// Keeps the rules playable without a screen: a server, a simulation or a test must never need the scene engine.
/// </summary>
public class LayersTests
{
    [TestCase("foundation/Foundation.csproj", new string[0])]
    [TestCase("rules/engine/Rules.Engine.csproj", new[] { "Foundation" })]
    [TestCase("rules/tricks/Rules.Tricks.csproj", new[] { "Rules.Engine" })]
    [TestCase("stage/Stage.csproj", new string[0])]
    public void A_lower_layer_never_refers_to_a_higher_one(string project, string[] allowed)
    {
        var references = XDocument.Load(Path.Combine(Root(), project))
            .Descendants("ProjectReference")
            .Select(reference => Path.GetFileNameWithoutExtension((string)reference.Attribute("Include")!));

        Assert.That(references, Is.EquivalentTo(allowed));
    }

    private static string Root()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "ThirteenTricks.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests don't run inside the project.");
        return folder.FullName;
    }
}
