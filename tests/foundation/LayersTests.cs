using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tests;

/// <summary>
/// Keeps the rules playable without a screen: a server, a simulation or a test must never need the scene engine. And keeps
/// the game free of what it doesn't use.
/// </summary>
public partial class LayersTests
{
    [TestCase("foundation/Foundation.csproj", new string[0])]
    [TestCase("rules/engine/Rules.Engine.csproj", new[] { "Foundation" })]
    [TestCase("rules/tricks/Rules.Tricks.csproj", new[] { "Rules.Engine" })]
    [TestCase("stage/Stage.csproj", new string[0])]
    [TestCase("client/Client.csproj", new[] { "Foundation", "Rules.Tricks", "Stage" })]
    [TestCase("extras/Extras.csproj", new[] { "Client" })]
    [TestCase("showroom/Showroom.csproj", new[] { "Game", "Extras" })]
    public void A_lower_layer_never_refers_to_a_higher_one(string project, string[] allowed) =>
        Assert.That(ReferencesOf(project), Is.EquivalentTo(allowed));

    /// <summary>
    /// Each start scans the public classes of all that is loaded, so players would wait for pieces that they never see. And tests of
    /// the game that could see them would hide a piece that was moved there by mistake.
    /// </summary>
    [TestCase("Extras", "showroom/Showroom.csproj", "tests/extras/Extras.Tests.csproj")]
    [TestCase("Showroom", "tests/showroom/Showroom.Tests.csproj")]
    public void Neither_the_game_nor_its_tests_refer_to_what_lies_beside_it(string piece, params string[] allowed) =>
        Assert.That(Projects().Where(project => ReferencesOf(project).Contains(piece)), Is.EquivalentTo(allowed));

    /// <summary>What the program neither names nor marks, nothing in it can set going: it belongs to the extras.</summary>
    [Test]
    public void The_program_names_or_marks_each_file_of_the_client()
    {
        // Messages find them by their names.
        string[] named = ["ArrowActions.cs", "FeatureMessages.cs", "GetDuzaRozuv.cs", "SolitaireID.cs", "TutorialClientEvents.cs"];
        var sources = new[] { "foundation", "rules", "stage", "client", "game" }
            .SelectMany(Sources)
            .ToDictionary(source => source.File, source => source.Code);
        var uses = sources.Values.SelectMany(code => Word().Matches(code).Select(word => word.Value).Distinct()).CountBy(word => word).ToDictionary();

        var idle = sources.Where(source => source.Key.StartsWith("client") && !named.Contains(Path.GetFileName(source.Key)) && !Mark().IsMatch(source.Value))
            .Where(source => Declared().Matches(source.Value) is { Count: > 0 } names && names.All(name => uses[name.Groups["name"].Value] == 1))
            .Select(source => source.Key);
        Assert.That(idle, Is.Empty);
    }

    /// <summary>What mirrors and shows a match must work for any, however it starts, is saved and ends.</summary>
    [TestCase("client/mirror", "client/presentation", "client/match", "client/app", "client/menus", "client/solo")]
    [TestCase("client/presentation", "client/match", "client/app", "client/menus", "client/solo")]
    public void A_lower_floor_names_no_type_of_a_higher_one(string floor, params string[] higher)
    {
        var types = higher.SelectMany(Sources).SelectMany(source => PublicType().Matches(source.Code)).Select(type => type.Groups["name"].Value).ToHashSet();
        var named = Sources(floor).SelectMany(source => Word().Matches(source.Code).Where(word => types.Contains(word.Value)).Select(word => $"{source.File}: {word}"));
        Assert.That(types, Is.Not.Empty);
        Assert.That(named, Is.Empty);
    }

    private static IEnumerable<(string File, string Code)> Sources(string folder) =>
        Directory.GetFiles(Path.Combine(Root(), folder), "*.cs", SearchOption.AllDirectories)
            .Select(file => (Path.GetRelativePath(Root(), file), CommentLine().Replace(File.ReadAllText(file), "")));

    [GeneratedRegex(@"^public [\w ]*\b(class|struct|interface|enum|record) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex PublicType();

    [GeneratedRegex(@"^\s*//.*$", RegexOptions.Multiline)]
    private static partial Regex CommentLine();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>Types, and methods that extend others.</summary>
    [GeneratedRegex(@"\b(class|struct|interface|enum|record) (?<name>\w+)|\b(?<name>\w+)(<[^>]*>)?\((\[[^\]]*\] )?this ")]
    private static partial Regex Declared();

    [GeneratedRegex(@"^\[\w+|\[MessageCommandConstructor\]|TypeTokenizer\(|extension\(", RegexOptions.Multiline)]
    private static partial Regex Mark();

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
