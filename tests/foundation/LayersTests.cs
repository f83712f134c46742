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

    /// <summary>
    /// Begins where the program does, and at the classes that a start or a message finds by their mark, and follows the names. What it
    /// doesn't reach, nothing can set going: it belongs to the extras or to the showroom.
    /// </summary>
    [Test]
    public void The_program_leads_to_each_file_of_the_client_and_the_game()
    {
        // An online table can't go on without a message that it can't read. So the game also knows some that it passes over.
        string[] messages = ["ArrowActions.cs", "TutorialClientEvents.cs"];
        var synthesiser = Path.Combine("game", "sounds", "synth");
        var sources = new[] { "foundation", "rules", "stage", "client", "game" }
            .SelectMany(Sources)
            .Where(source => !source.File.StartsWith(synthesiser) && !messages.Contains(Path.GetFileName(source.File)))
            .ToDictionary(source => source.File, source => source.Code);
        var declaring = sources
            .SelectMany(source => Declared().Matches(source.Value).Select(declared => (Name: declared.Groups["name"].Value, File: source.Key)))
            .ToLookup(declared => declared.Name, declared => declared.File);

        HashSet<string> reached = [Path.Combine("game", "Program.cs"), .. sources.Keys.Where(file => Mark().IsMatch(sources[file]))];
        var open = new Queue<string>(reached);
        while (open.TryDequeue(out var file))
        {
            foreach (var next in Word().Matches(sources[file]).SelectMany(word => declaring[word.Value]).Where(reached.Add))
                open.Enqueue(next);
        }

        Assert.That(sources.Keys.Except(reached).Where(file => file.StartsWith("client") || file.StartsWith("game")), Is.Empty);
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
