/*
 * Fills in the feedback form as a guest and checks what is sent and what is kept. The setup opens
 * the form through the options and writes the letter before each test, so the tests begin with the
 * address. Services.Letters holds what arrived.
 */
using Services;
using vorn.src.menus;

namespace Tests;

public sealed class FeedBackDialogTests : OlderGameTest
{
    /// <summary>
    /// The quotation marks make the letter a harder text to carry and to give back than plain
    /// words.
    /// </summary>
    private const string Letter = "The \"Hat\" is lovely.";

    private FeedBackDialog form = null!;

    [SetUp]
    public void Write()
    {
        Open();
        Press("settings");
        AwaitScreen<OptionsMenuRenderer>();
        Host.RunSeconds(0.5f);
        SavePicture("older-options");
        Press("Send feedback", With.Keys);
        form = AwaitScreen<FeedBackDialog>();
        form.input.Text = Letter;
        Host.RunFrames(2);
    }

    [Test]
    public void A_guest_needs_an_address_and_is_thanked()
    {
        // Without a dot after the @ the address is refused: the button is locked and the warning
        // icon shows.
        form.email.Text = "mira@example";
        Host.RunFrames(2);
        Assert.That((form.submit.Interactable, form.invalidEmailIcon.IsActive), Is.EqualTo((false, true)));

        form.email.Text = "mira@example.org ";
        Host.RunSeconds(0.5f);
        SavePicture("older-feedback");
        Press(form.submit);
        AwaitScreen<OkDialog>();
        // The address was typed with a blank at its end, yet stands directly between quotation
        // marks in the letter, so the blank has been cut off.
        Assert.That(Services.Letters.Single(), Does.Contain("\"mira@example.org\"").And.Contain("lovely").And.Not.Contain("serverVersion"));
        Press("OK");
        AwaitScreen<OptionsMenuRenderer>();
    }

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    public void What_could_not_be_sent_stays_in_its_field(Fault fault)
    {
        Services.Break(fault, "submitfeedback");
        form.email.Text = "mira@example.org";
        Press(form.submit);
        AwaitScreen<ErrorDialog>();
        Press("OK", With.Keys);
        AwaitScreen<FeedBackDialog>();
        // Text and address must both survive the error, so that the player can try again without
        // retyping.
        Assert.That((form.input.Text, form.email.Text), Is.EqualTo((Letter, "mira@example.org")));
        Game.TakeErrors();
    }
}
