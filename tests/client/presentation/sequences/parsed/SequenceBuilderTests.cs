/*
 * Checks the edits of SequenceBuilder by the text of the resulting list, and its execution by what
 * the commands record. Edits supplies pairs of expected text and edit, and one test applies each
 * of them to a fresh list. Say and Loud are commands that only carry text, so wrapping and adding
 * can be read off directly.
 */
using System.Collections;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;

namespace Tests;

public sealed class SequenceBuilderTests : ClientTest
{
    /// <summary>Each on the list "a B c D", whose capitals are <see cref="Loud"/>.</summary>
    private static IEnumerable<TestCaseData> Edits()
    {
        yield return Edit("< a B c D >", list => list.Prepend(new Say("<")).Append(new Say(">")));
        // The function gets the whole list at once and returns a single command, hence no spaces
        // between the letters.
        yield return Edit("(aBcD)", list => list.WrapEverything(all => new Say($"({string.Concat(all)})")));
        yield return Edit("a (B) c (D)", list => list.WrapAll<Loud>(Wrap));
        yield return Edit("a (B) c D", list => list.WrapFirst<Loud>(Wrap));
        // D comes back unchanged, which does not count as a wrap, so the search goes on backwards
        // to c.
        yield return Edit("a B (c) D", list => list.WrapLast(command => command is Loud ? command : Wrap(command)));
        // Equal keys keep their order: a and c share 0, B and D share 1.
        yield return Edit("a c B D", list => list.SortBy(command => command is Loud ? 1 : 0));
        yield return Edit("B D a c", list => list.SortByDescending(command => command is Loud ? 1 : 0));
        yield return Edit("a < B > c < D >", list => list.BookendAll<Loud>(() => new Say("<"), () => new Say(">")));
        // The second function returns null, so nothing is put after B.
        yield return Edit("a (B) B c D", list => list.BookendFirst<Loud>(Wrap, _ => null));
        // The function receives the command that matched, so the added entry is built from a
        // itself.
        yield return Edit("a (a) B c D", list => list.AddAfterFirst(command => command is not Loud, Wrap));
        yield return Edit("a B (B) c D (D)", list => list.AddAfterAll<Loud>(Wrap));
        yield return Edit("< a B < c D", list => list.AddBeforeAll(() => new Say("<"), command => command is not Loud));
    }

    [TestCaseSource(nameof(Edits))]
    public void An_edit_changes_what_runs_but_not_what_is_found(string expected, Func<SequenceBuilder, SequenceBuilder> edit)
    {
        var edited = edit(new SequenceBuilder([new Say("a"), new Loud("B"), new Say("c"), new Loud("D")]));

        Assert.That(string.Join(' ', edited), Is.EqualTo(expected));
        // Wrapped, moved or surrounded, the two Loud commands are still found, each once and in
        // their first order.
        Assert.That(string.Concat(edited.All<Loud>()), Is.EqualTo("BD"));
    }

    [Test]
    public void The_list_runs_one_by_one()
    {
        // The null between a and b makes the routine wait, so only a has happened when Execute
        // returns; the appended action comes after b.
        var routine = new SequenceBuilder([Steps("a", null, "b").AsCommand()]).Append(() => Happened.Add("c")).Execute();
        Assert.That(TakeHappened(), Is.EqualTo("a"));

        Host.RunUntil(() => routine.IsDone);
        Assert.That(TakeHappened(), Is.EqualTo("b, c"));
    }

    /// <summary>
    /// The expected text serves as the display name, since the edit is a delegate and would not
    /// tell the cases apart.
    /// </summary>
    private static TestCaseData Edit(string expected, Func<SequenceBuilder, SequenceBuilder> edit) => new TestCaseData(expected, edit).SetArgDisplayNames(expected);

    private static IEnumerator Wrap(Command command) => new Say($"({command})");

    private class Say(string text) : Command
    {
        public override string ToString() => text;

        protected override IEnumerator execute()
        {
            yield break;
        }
    }

    /// <summary>
    /// Wrap makes a plain Say, so "(B)" is not itself Loud and adds nothing to what All finds.
    /// </summary>
    private sealed class Loud(string text) : Say(text);
}
