/*
 * Checks that GetDecrementItemCount yields true unless additionalData holds a real false under
 * DecrementItemCount; missing data and a text such as "no" both count as true.
 */
using Vesk.json;
using zyv.core.commerce.messages.incoming;

namespace Tests.messages;

public class ProductsOpenedUtilTests
{
    [TestCase("{}", true)]
    [TestCase("""{"additionalData":{"Reason":"gift"}}""", true)]
    [TestCase("""{"additionalData":{"DecrementItemCount":"no"}}""", true)]
    [TestCase("""{"additionalData":{"DecrementItemCount":false}}""", false)]
    public void What_was_opened_is_gone_unless_the_server_says_otherwise(string message, bool isGone) =>
        Assert.That(JSON.Deserialize<ProductsOpened>(message)!.GetDecrementItemCount(), Is.EqualTo(isGone));
}
