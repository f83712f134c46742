/*
 * Checks how the reader picks a class: from an envelope's name, from a type hint, from the wanted
 * type or from the shape of the text alone. Small classes provide a hinted family and a message
 * whose own 'name' member could be confused with the envelope's. Most tests pass apostrophe texts
 * through one helper that turns them into JSON quotes. The last part covers maps and localizable
 * texts, which may come in more than one form.
 */
using Logging;
using Tests.logging;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tests.json.reading;

/// <summary>How a text tells which class it holds.</summary>
public class ClassesTests
{
    [TypeHinting("kind")]
    public abstract class Shape
    {
        [JsonName("inner")] public Shape? Inner;
    }

    public class Circle : Shape
    {
        [JsonName("radius")] public float Radius;
    }

    public class Wheel : Circle;

    /// <summary>
    /// Its 'name' member uses the same key as the envelope around it, which makes it the hard case
    /// for telling the two apart.
    /// </summary>
    public class NameGiven : NetworkMessageEvent
    {
        [JsonName("name")] public string? Name;
        [JsonName("rank")] public int Rank;
    }

    public enum Size { Small }

    private static T? Read<T>(string text) => JSON.Deserialize<T>(text.Replace('\'', '"'));

    /// <summary>
    /// An envelope needs a known name in first place and a value; anything less is read as a plain
    /// dictionary. Arrays take a typed form only if their items agree, and 5000000000 becomes a
    /// long because it exceeds int.MaxValue.
    /// </summary>
    [TestCase("{'name':'NameGiven','value':{'rank':1}}", typeof(NameGiven))]
    [TestCase("{'value':{'rank':1},'name':'NameGiven'}", typeof(Dictionary<string, object>), Description = "the name comes first")]
    [TestCase("{'name':'NobodyKnows','value':{'rank':1}}", typeof(Dictionary<string, object>))]
    [TestCase("{'name':'NameGiven'}", typeof(Dictionary<string, object>), Description = "a plain record may hold such a name")]
    [TestCase("[1,2]", typeof(int[]))]
    [TestCase("['a','b']", typeof(string[]))]
    [TestCase("['a',1,null]", typeof(object[]))]
    [TestCase("7", typeof(int))]
    [TestCase("5000000000", typeof(long))]
    [TestCase("1.5", typeof(double))]
    [TestCase("'7'", typeof(string))]
    public void Without_a_type_the_text_decides(string text, Type type) => Assert.That(Read<object>(text), Is.TypeOf(type));

    [Test]
    public void A_message_of_another_class_is_not_unwrapped()
    {
        // The wanted class fits no envelope of another name, so the text is read as a plain
        // EffectMessage whose unknown members are skipped. The other two wanted types can't take
        // the object and give null.
        Assert.That(Read<EffectMessage>("{'name':'NameGiven','value':{'rank':1}}"), Is.TypeOf<EffectMessage>());
        Assert.That(Read<GameMessage>("{'name':'NameGiven','value':{'rank':1}}"), Is.Null);
        Assert.That(Read<string>("{'name':'NameGiven','value':{'rank':1}}"), Is.Null);
    }

    /// <summary>
    /// Even a good envelope followed by one more member counts as unreadable.
    /// </summary>
    [TestCase("{'name':'NobodyKnows','value':{'ranks':[1,{}]}}")]
    [TestCase("{'name':'NameGiven','value':{'rank':[1],'name':'Ann'}}")]
    [TestCase("{'name':'NameGiven','value':{},'more':1}")]
    [TestCase("{'name':'EffectMessage','value':{}}", Description = "no event")]
    [TestCase("null")]
    [TestCase("[7]")]
    public void What_is_unknown_or_unreadable_in_a_bundle_costs_only_itself(string stranger)
    {
        // The stranger stands both between and after the good messages, so the reader has to find
        // the right place to go on each time. Given returns text with real quotes, which the
        // helper's replacement leaves alone.
        var bundle = Read<MessageBundleMessage>(
            $"{{'name':'MessageBundleMessage','value':{{'messages':[{Given(1)},{stranger},{Given(2)},{stranger}]}}}}");

        Assert.That(bundle!.messages!.Select(message => ((NameGiven)message).Rank), Is.EqualTo([1, 2]));

        static string Given(int rank) => JSON.ToJSON(new NameGiven { Rank = rank });
    }

    [Test]
    public void The_log_names_what_is_left_out_but_not_what_never_was_there()
    {
        // The current log is remembered so that it can be put back after the reading.
        var (log, before) = (new RecordingLog(), EngineLog.Current);
        EngineLog.Current = log;
        Read<MessageBundleMessage>("{'messages':[null,{'name':'NobodyKnows','value':{}},7,{'name':'NameGiven','value':{'rank':[1]}},{'name':'NobodyKnows','value':{}}]}");
        EngineLog.Current = before;

        // Of the five items the null isn't counted, which leaves 4. NobodyKnows counts twice but
        // is named once, and the names stand in order of first appearance.
        Assert.That(log.Entries.Single(), Does.StartWith("warning ").And.EndsWith(": 4 (NobodyKnows, no message at all, NameGiven)"));
    }

    /// <summary>Players choose names, and one of them may choose the name of the very message that carries it.</summary>
    [Test]
    public void A_value_can_not_pose_as_an_envelope()
    {
        var copy = JSON.Deserialize<NameGiven>(JSON.ToJSON(new NameGiven { Name = "NameGiven", Rank = 4 }))!;

        Assert.That((copy.Name, copy.Rank), Is.EqualTo(("NameGiven", 4)));
    }

    /// <summary>
    /// In the second case the inner shape's hint comes first, but it belongs to the inner object
    /// only; the outer one is a Wheel by the hint at its end.
    /// </summary>
    [TestCase("{'kind':'Circle','radius':2}", typeof(Circle))]
    [TestCase("{'radius':2,'inner':{'kind':'Circle'},'kind':'Wheel'}", typeof(Wheel))]
    public void A_hint_counts_wherever_it_stands(string text, Type type) => Assert.That(Read<Shape>(text), Is.TypeOf(type));

    /// <summary>
    /// A hint must be the object's own, not that of a neighbour or of a nested shape, and it must
    /// be a text that names a known subclass.
    /// </summary>
    [TestCase("[{'radius':2},{'kind':'Circle'}]", Description = "the next object's hint is not this one's")]
    [TestCase("[{'radius':2,'inner':{'kind':'Circle'}}]")]
    [TestCase("[{'kind':'Pyramid'}]")]
    [TestCase("[{'kind':{}}]")]
    public void Without_a_good_hint_an_object_is_unreadable(string text) => Assert.That(Read<Shape[]>(text), Is.Null);

    [TestCase("{'0f8fad5b-d9cb-469f-a165-70867728950e':3}", 1)]
    [TestCase("[['0f8fad5b-d9cb-469f-a165-70867728950e',3]]", 1)]
    [TestCase("[]", 0)]
    [TestCase("{}", 0)]
    public void A_map_may_be_an_array_of_pairs(string text, int count)
    {
        var map = Read<Dictionary<EntityID, int>>(text)!;

        Assert.That(map, Has.Count.EqualTo(count));
        Assert.That(map.Values, Is.All.EqualTo(3));
    }

    /// <summary>
    /// Each item must be a pair of exactly two, and a key must be readable as an identifier.
    /// </summary>
    [TestCase("[['0f8fad5b-d9cb-469f-a165-70867728950e',3,4]]")]
    [TestCase("[['0f8fad5b-d9cb-469f-a165-70867728950e',3],5]")]
    [TestCase("{'nobody':3}")]
    public void A_broken_map_is_unreadable(string text) => Assert.That(Read<Dictionary<EntityID, int>>(text), Is.Null);

    /// <summary>
    /// Unlike a broken identifier, an unknown enum name doesn't spoil the map: its entry is kept
    /// under -1, which no member of Size has.
    /// </summary>
    [Test]
    public void An_unknown_name_as_a_key_stays_as_a_nameless_value() =>
        Assert.That(Read<Dictionary<Size, int>>("{'Small':1,'Huge':2}"), Is.EquivalentTo(new Dictionary<Size, int> { [Size.Small] = 1, [(Size)(-1)] = 2 }));

    [TestCase("'menu.play'")]
    [TestCase("{'id':'menu.play'}")]
    public void A_text_key_may_stand_alone_or_in_an_object(string text)
    {
        Assert.That(Read<LocalizableText>(text)!.ID, Is.EqualTo("menu.play"));
        Assert.That(Read<LocalizableTextVariables>(text)!.ID, Is.EqualTo("menu.play"));
    }

    /// <summary>
    /// An id is required and must be a text, and unlike in plain classes an extra member makes the
    /// whole text unreadable.
    /// </summary>
    [TestCase("{'textVars':{}}")]
    [TestCase("{'id':'menu.play','more':1}")]
    [TestCase("{'id':['menu.play']}")]
    [TestCase("5")]
    public void A_broken_text_is_unreadable(string text) => Assert.That(Read<LocalizableTextVariables>(text), Is.Null);

    [Test]
    public void A_text_keeps_all_its_variables()
    {
        // The variables are added in another order than the pattern uses them and hold a number, a
        // string, a nested text and an array. After the round trip each must still fill its own
        // place, the array joined with commas.
        var text = new LocalizableTextVariables("[rank] of [suit] for [player]: [cards]", new TextVariables("[rank]", 7)
            .WithVar("[player]", "Ann")
            .WithObject("[suit]", new LocalizableText("Moons"))
            .WithObject("[cards]", new[] { "a", "b" }));

        Assert.That(JSON.Deserialize<LocalizableTextVariables>(JSON.ToJSON(text))!.DisplayText, Is.EqualTo("7 of Moons for Ann: a, b"));
    }
}
