/*
 * Tests how MessageCommands and SequenceCommands are filled from lists of command types, and how a
 * message then finds its command. Both registries are static and shared with other tests, so a
 * test puts in its own small set through Register, and the tear-down brings back the full one. The
 * nested messages and commands form two short lines of inheritance from which the cases choose.
 */
using System.Collections;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;

namespace Tests;

public sealed class RegistriesTests : ClientTest
{
    /// <summary>
    /// The predicate names the messages to ignore: Whisper gets a Noop although its base, Greeting,
    /// has a command.
    /// </summary>
    private readonly MessageCommands commands = new(message => message is Whisper) { LoggingEnabled = true };

    [TearDown]
    public void RegisterTheRealOnes() => Register([.. ReflectionTypeInitializer.Types.Where(type => type.IsSubclassOf(typeof(Command)))]);

    /// <summary>
    /// BetterGreet overrides Greet for the same message, so Greeting gets it. Shout has a command
    /// of its own, and Wave, which has none, falls back on that of its base.
    /// </summary>
    [TestCase(typeof(Greeting), typeof(BetterGreet))]
    [TestCase(typeof(Shout), typeof(ShoutBack))]
    [TestCase(typeof(Wave), typeof(BetterGreet))]
    [TestCase(typeof(Whisper), typeof(Noop))]
    public void A_message_gets_the_command_of_its_type_or_of_a_base_unless_it_is_ignored(Type message, Type expected)
    {
        Register(typeof(Greet), typeof(BetterGreet), typeof(ShoutBack));

        Assert.That(commands.GetCommand(Activator.CreateInstance(message)!), Is.TypeOf(expected));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void An_effect_is_unwrapped_and_learns_its_game()
    {
        // A registry filled with no types differs from one that was only reset: it answers with a
        // Noop and a log line instead of throwing.
        Register();
        var played = new EffectPlayed { GameID = new GameID(), EffectMessage = new AIDelayEffect() };

        Assert.That(commands.Create(played), Is.TypeOf<Noop>());
        // The effect came without a game, so the ID must have been taken from its wrapping.
        Assert.That(played.EffectMessage.GameID, Is.EqualTo(played.GameID));
        Assert.That(Logged.Single(), Does.Contain("No MessageCommand found for AIDelayEffect"));
    }

    [Test]
    public void A_constructor_that_fails_is_named_and_its_own_error_goes_on()
    {
        Register(typeof(ShoutBack));

        // The caller must see the constructor's own exception type, with no other exception around
        // it; the log names the message.
        Assert.That(() => commands.GetCommand(new Shout { IsTooLoud = true }), Throws.TypeOf<OverflowException>());
        Assert.That(Logged.First(), Does.Contain("Error translating MessageCommand Shout"));
    }

    /// <summary>
    /// The cases are two plain commands for one message, two overrides for it, and two plain ones
    /// beside an override. Each logs one error and leaves Greeting with a Noop.
    /// </summary>
    [TestCase("No overrides defined for type", typeof(Greet), typeof(Greet))]
    [TestCase("Multiple overrides defined for type", typeof(BetterGreet), typeof(BetterGreet))]
    [TestCase("Too many constructors for type", typeof(Greet), typeof(Greet), typeof(BetterGreet))]
    public void Commands_that_contradict_each_other_leave_their_message_without_one(string error, params Type[] types)
    {
        Register(types);

        Assert.That(Logged.Single(), Does.Contain(error));
        Assert.That(commands.GetCommand(new Greeting()), Is.TypeOf<Noop>());
    }

    [Test]
    public void A_registry_answers_only_when_filled_and_is_filled_only_once()
    {
        // Relies on both registries being full when the test starts; even an empty list is then
        // refused.
        Assert.That(() => MessageCommands.Initialize([]), Throws.InvalidOperationException);
        Assert.That(() => SequenceCommands.Initialize([]), Throws.InvalidOperationException);

        MessageCommands.Reset();
        SequenceCommands.Reset();
        Assert.That(() => commands.GetCommand(new Greeting()), Throws.InvalidOperationException);
        Assert.That(() => new SequenceCommands().GetCommand(SequenceID.Empty, "Any", null, []), Throws.InvalidOperationException);
    }

    private static void Register(params Type[] types)
    {
        // The resets must come first, because Initialize throws on a registry that is already
        // filled.
        MessageCommands.Reset();
        SequenceCommands.Reset();
        MessageCommands.Initialize(types);
        SequenceCommands.Initialize(types);
    }

    public class Greeting : GameMessage;

    public sealed class Wave : Greeting;

    public sealed class Whisper : Greeting;

    public sealed class Shout : Greeting
    {
        public bool IsTooLoud;
    }

    /// <summary>
    /// The method target puts the attribute on the primary constructor and not on the class.
    /// </summary>
    [method: MessageCommandConstructor]
    public class Greet(Greeting greeting) : Command
    {
        protected override IEnumerator execute()
        {
            yield return greeting;
        }
    }

    [method: MessageCommandConstructor(isOverride: true)]
    public sealed class BetterGreet(Greeting greeting) : Greet(greeting);

    /// <summary>
    /// The exception is thrown while the argument for the base is worked out, and so during
    /// construction.
    /// </summary>
    [method: MessageCommandConstructor]
    public sealed class ShoutBack(Shout shout) : Greet(shout.IsTooLoud ? throw new OverflowException() : shout);
}
