/*
 * Reads hand-written texts into sample classes and expects the writer to give back exactly the
 * same characters. That covers messages in their name and value envelope, hinted class families,
 * maps, tuples, times and untyped values. Because whole strings are compared, the order of members
 * and the leaving out of nulls are part of what is checked. Other tests use HouseVisited by its
 * name in their texts.
 */
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.json;

/// <summary>Classes of every form that travels, written and read back by hand-made texts.</summary>
public class JSONTests
{
    /// <summary>
    /// The gap in the numbers would show if map keys were written as numbers or positions instead
    /// of names.
    /// </summary>
    public enum Mood { Calm, Angry = 7 }

    /// <summary>
    /// The hint tells which subclass an object is. For Parrot the writer adds it after the members,
    /// as the expected text shows.
    /// </summary>
    [TypeHinting("name")]
    public abstract class Pet
    {
        [JsonName("legs")] public int Legs;
    }

    public class Parrot : Pet
    {
        [JsonName("words")] public string[]? Words;
    }

    public class Snake : Pet
    {
        /// <summary>
        /// Already fills the hint's key, so the writer must not add it a second time: the text has
        /// 'name' once, in this member's place before legs.
        /// </summary>
        [JsonName("name")] public string HintedByItself = "Snake";
    }

    public class HouseVisited : GameMessage
    {
        [JsonName("pets")] public List<Pet>? Pets;
        [JsonName("moods")] public Dictionary<Mood, int>? Moods;
        [JsonName("visitors")] public Dictionary<EntityID, HouseVisited>? Visitors;
        [JsonName("route")] public (int, string)[]? Route;
        [JsonName("at")] public DateTime? At;
        [JsonName("next")] public IGameMessage? Next;
        [JsonName("anything")] public object? Anything;
        /// <summary>
        /// Has no JsonName and therefore must not appear in the text.
        /// </summary>
        public string NotTravelling = "stays";
    }

    /// <summary>
    /// Members that are null are left out, yet zeros stay ('legs':0), and so does a null inside a
    /// pair, where dropping it would shift the positions.
    /// </summary>
    [TestCase("{}", TestName = "a message without members")]
    [TestCase("{'gameID':'0f8fad5b-d9cb-469f-a165-70867728950e','pets':[{'words':['hello','bye'],'legs':2,'name':'Parrot'},{'name':'Snake','legs':0}]}", TestName = "a type-hinted family")]
    [TestCase("{'moods':{'Calm':1,'Angry':0},'visitors':{'0f8fad5b-d9cb-469f-a165-70867728950e':{'name':'HouseVisited','value':{}}}}", TestName = "maps")]
    [TestCase("{'route':[[1,'door'],[2,null]],'at':-1500}", TestName = "pairs and times")]
    [TestCase("{'next':{'name':'EffectMessage','value':{'gameID':'0f8fad5b-d9cb-469f-a165-70867728950e'}}}", TestName = "a message within a message")]
    [TestCase("{'anything':{'a':[1,'two',null,3.5,5000000000,true,{}],'b':{'name':'HouseVisited','value':{}}}}", TestName = "values of any class")]
    public void What_is_read_is_written_the_same(string members)
    {
        var text = $"{{'name':'HouseVisited','value':{members}}}".Replace('\'', '"');

        Assert.That(JSON.Deserialize<NetworkMessageEvent>(text), Is.TypeOf<HouseVisited>());
        // Written once from a typed and once from an untyped reading, since without a type the
        // envelope's name alone has to lead to the same class.
        Assert.That(JSON.ToJSON(JSON.Deserialize<NetworkMessageEvent>(text)), Is.EqualTo(text));
        Assert.That(JSON.ToJSON(JSON.Deserialize(text)), Is.EqualTo(text), "without a type");
    }

    /// <summary>
    /// Hex digits may be in either case, an escaped slash is a plain slash, and the two surrogate
    /// escapes join into one emoji.
    /// </summary>
    [Test]
    public void A_text_may_escape_whatever_it_likes() =>
        Assert.That(JSON.Deserialize("""
            "\"\\\/ \b\f\n\r\t \u0041\u00E9\u20ac\uD83D\ude00."
            """), Is.EqualTo("\"\\/ \b\f\n\r\t Aé€😀."));
}
