/*
 * Pins the JSON form of attributes, alone and in bags. A bag is written as an array of objects
 * that start with the attribute's number, and the table in AttributeDefinitions is needed to read
 * it. The tests cover the exact form, the looser forms that are also read, the broken ones that
 * are refused, and unknown or cleared attributes. One test takes the shared table away for a
 * moment and puts it back.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.json.exceptions;
using Vesk.utils.ids;

namespace Tests.json.attributes;

public class AttributeFormTests
{
    /// <summary>
    /// A number without an entry in the table, which is why the bag below drops it.
    /// </summary>
    private const int unregistered = 42;

    private static string Json(string text) => text.Replace('\'', '"');

    /// <summary>
    /// The writer puts the number first, then value, modValue only if there is one, and
    /// originalValue. The values cover numbers, identifiers, texts, vectors, lists and maps.
    /// </summary>
    [TestCase("[{'name':1200100,'value':3,'originalValue':3}]")]
    [TestCase("[{'name':1200100,'value':5,'modValue':1,'originalValue':2}]")]
    [TestCase("[{'name':10000,'value':'0f8fad5b-d9cb-469f-a165-70867728950e','originalValue':'0f8fad5b-d9cb-469f-a165-70867728950e'}]")]
    [TestCase("[{'name':10140,'value':{'id':'card.hat'},'originalValue':{'id':'card.hat'}}]")]
    [TestCase("[{'name':10630,'value':[{'rewardAmount':3,'name':'NoReward'}],'originalValue':[]}]")]
    [TestCase("[{'name':600006,'value':{'X':1,'Y':-2},'originalValue':{'X':0,'Y':0}}]")]
    [TestCase("[{'name':300076,'value':[{'amount':2,'Card':'0f8fad5b-d9cb-469f-a165-70867728950e'}],'originalValue':[]}]")]
    [TestCase("[{'name':300037,'value':[{'description':{'id':'up'},'modifiers':[{'amount':1,'attribute':10330,'persist':true}]}],'originalValue':[]}]")]
    [TestCase("[{'name':300104,'value':[{'phase':2,'source':'0f8fad5b-d9cb-469f-a165-70867728950e'}],'originalValue':[]}]")]
    [TestCase("[{'name':10230,'value':{'1':2},'originalValue':{}}]")]
    [TestCase("[]")]
    public void A_bag_is_an_array_of_its_attributes(string text)
    {
        // The three bag classes share one form, so a text must come back unchanged through each of
        // them.
        Assert.That(JSON.ToJSON(JSON.Deserialize<MutableAttributes>(Json(text))), Is.EqualTo(Json(text)));
        Assert.That(JSON.ToJSON(JSON.Deserialize<ReadOnlyAttributes>(Json(text))), Is.EqualTo(Json(text)));
        Assert.That(JSON.ToJSON(JSON.Deserialize<SerializableAttributes>(Json(text))), Is.EqualTo(Json(text)));
    }

    /// <summary>
    /// Without an originalValue the value serves as both, so 4 reads as 4 and 4. Where the bag is
    /// an object, its keys 'a' and 'b' carry no meaning and only the values are taken. An unknown
    /// attribute is skipped whole, including a nested 'name' that must not be mistaken for another
    /// attribute.
    /// </summary>
    [TestCase("[{'name':1200100,'value':4}]", 4, 4)]
    [TestCase("[{'name':1200100,'value':1},{'name':1200100,'value':2}]", 2, 2, Description = "the later one counts")]
    [TestCase("{'a':{'name':1200100,'value':1,'originalValue':7},'b':{'name':10364,'value':2}}", 1, 7)]
    [TestCase("[{'name':42,'nested':{'name':[{}]},'value':1},{'name':1200100,'value':6}]", 6, 6, Description = "unknown attributes are dropped")]
    public void A_bag_may_come_in_other_forms(string text, int value, int originalValue)
    {
        var points = JSON.Deserialize<MutableAttributes>(Json(text))!.GetAttribute(JYAttributes.Points);

        // The casts to int? give both tuples the same type, so that they can be compared at all.
        Assert.That((points.Value, points.OriginalValue, points.ModValue), Is.EqualTo(((int?)value, (int?)originalValue, (int?)null)));
    }

    /// <summary>
    /// Looser forms end here: the number has to come first and be a number, no extra member is
    /// allowed, the value must fit the attribute's type, and each item must be an object.
    /// </summary>
    [TestCase("[{'value':4,'name':1200100}]")]
    [TestCase("[{'name':1200100,'value':4,'extra':1}]")]
    [TestCase("[{'name':'1200100','value':4}]")]
    [TestCase("[{'name':1200100,'value':'many'}]")]
    [TestCase("[1]")]
    public void A_bag_that_breaks_the_form_is_unreadable(string text) =>
        Assert.That(JSON.TryDeserialize<MutableAttributes>(Json(text), out _), Is.False);

    [Test]
    public void A_cleared_attribute_is_left_out_of_its_bag_but_travels_alone()
    {
        var bag = new MutableAttributes();
        bag.GetAttribute(JYAttributes.Points).Value = 3;
        bag.Clear();
        // Fetched again after Clear. The attribute has no value any more but can still be written
        // by itself, and it comes back with its type int? intact.
        var copy = JSON.Deserialize<IAttribute>(JSON.ToJSON(bag.GetAttribute(JYAttributes.Points)));

        Assert.That(JSON.ToJSON(bag), Is.EqualTo("[]"));
        Assert.That(copy, Is.TypeOf<MutableAttribute<int?>>().With.Property("Value").Null);
    }

    /// <summary>
    /// SameAs demands the very instance that MissingAttributes hands out for this number, not
    /// merely an equal one.
    /// </summary>
    [Test]
    public void An_unknown_attribute_alone_is_a_placeholder() =>
        Assert.That(JSON.Deserialize<IAttribute>("""{"name":42,"value":4}"""), Is.SameAs(MissingAttributes.GetAttribute(unregistered)));

    [Test]
    public void Identifiers_travel_as_texts()
    {
        var source = new EntityID();

        Assert.That(
            JSON.ToJSON(CoreAttributes.DragTarget.Factory(source)),
            Is.EqualTo($$"""{"name":500063,"value":"{{source}}","originalValue":"{{source}}"}"""));
    }

    /// <summary>A save that can't be read is deleted, so a program that forgot its table must never call one unreadable.</summary>
    [Test]
    public void Without_a_table_reading_is_an_error_of_the_program()
    {
        // The table is shared by the whole program, so it is kept here and restored in finally
        // even if an assertion fails. Tests that read attributes must not run at the same time.
        var table = AttributeDefinitions.Definitions;
        AttributeDefinitions.Definitions = null;
        try
        {
            // Even an empty bag, which has nothing to look up, must report the missing table.
            Assert.Throws<MissingSetupException>(() => JSON.Deserialize<MutableAttributes>("[]"));
            // TryDeserialize must throw here too: returning false would make a setup mistake look
            // like a broken text.
            Assert.Throws<MissingSetupException>(() => JSON.TryDeserialize<IAttribute>("""{"name":1200100}""", out _));
        }
        finally
        {
            AttributeDefinitions.Definitions = table;
        }
    }
}
