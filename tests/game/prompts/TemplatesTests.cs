using Stage;
using Stage.Drawing;
using Tricks.Prompts;

namespace Tests;

/// <summary>Holds for every template that is filed, also for those still to come. <see cref="TemplateExamples"/> makes their prompts.</summary>
public sealed class TemplatesTests : TemplateTest
{
    private static List<string> Filed()
    {
        using var host = new HeadlessHost();
        Tricks.Managers.Start();
        return [.. Assets.Registered.Select(asset => asset.Name.Split('/')).Where(path => path is [Templates.Folder, _]).Select(path => path[1]).Except(TemplateExamples.OnlyAtTable)];
    }

    [TestCaseSource(nameof(Filed))]
    public void It_is_found_opens_lets_keys_reach_its_controls_and_no_others_and_closes(string template)
    {
        var tags = template.Split(' ');
        ExpectToServe(TemplateExamples.For(tags[0], tags[1..]), template);
    }
}
