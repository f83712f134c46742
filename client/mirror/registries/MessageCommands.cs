/*
 * Initialize fills one static table from message type to constructor, and all instances read it,
 * so it has to run before the first GetCommand that isn't ignored, and again only after Reset.
 * MarkedConstructors collects the marked constructors, Choose settles on one for each message
 * type, and a Translator holds it ready to be invoked. GetCommand unwraps an effect, asks the
 * instance's own predicate, looks the type up through TranslatorFor and builds the command. Create
 * is the virtual way in for the factory interface.
 */
using System.Reflection;
using Stage;
using Vesk.json.events;
using Vesk.messages.effect;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Knows which command plays which message. Filled once, from the marks on the commands' constructors.</summary>
/// <param name="shouldIgnoreMessage">True for the messages that get no command here, because somebody else handles them.</param>
public class MessageCommands(Predicate<object> shouldIgnoreMessage) : IMessageToCommandFactory
{
    private const string SEP = "\n\t";

    private static OrderedDictionary<Type, Translator>? transLookup;

    private readonly Predicate<object> shouldIgnoreMessage = shouldIgnoreMessage ?? throw new ArgumentNullException(nameof(shouldIgnoreMessage));

    /// <summary>Warns of every message that has no command.</summary>
    public bool LoggingEnabled { get; set; }

    /// <summary>A type of message whose commands contradict each other gets none, and the log says why.</summary>
    public static void Initialize(IEnumerable<Type> types)
    {
        if (transLookup is not null)
            throw new InvalidOperationException("MessageCommands already Initialized!");

        // GroupBy yields the groups in the order in which their keys first appear, so the order of
        // the given types becomes the order of the table, which TranslatorFor depends on for base
        // types.
        var constructors = types.SelectMany(MarkedConstructors).GroupBy(constructor => constructor.GetParameters()[0].ParameterType);
        transLookup = [];
        List<string> errors = [];
        foreach (var ofMessage in constructors)
        {
            var candidates = ofMessage.ToList();
            if (Choose(candidates, out var error) is { } chosen)
                transLookup.Add(ofMessage.Key, new Translator(chosen));
            else
                errors.Add($"{error} {ofMessage.Key.AssemblyQualifiedName} {{{string.Join(SEP, candidates.Select(Owner))}}}");
        }
        if (errors.Count > 0)
            Log.Error(string.Join('\n', errors));
    }

    /// <summary>Allows a fresh start.</summary>
    public static void Reset() => transLookup = null;

    public virtual Command Create(ZYVEvent message) => GetCommand(message);

    /// <summary>The command of the message's own type, else of a base type, else one that does nothing. An effect is unwrapped first.</summary>
    public Command GetCommand(object message)
    {
        // A wrapper whose effect is null doesn't match, and goes on as a message of its own type.
        if (message is EffectPlayed { EffectMessage: { } effect } wrapping)
        {
            // An id that the effect already carries is kept. This writes to the effect itself, and
            // must come before the wrapper is let go, as only the wrapper knows the id.
            effect.GameID ??= wrapping.GameID;
            message = effect;
        }
        // The predicate comes after the unwrapping, so it judges the effect and not its wrapper.
        // An ignored message never reaches the table and causes no warning.
        if (shouldIgnoreMessage(message))
            return new Noop();

        var type = message.GetType();
        if (TranslatorFor(type) is not { } translator)
        {
            if (LoggingEnabled)
                Log.Warning($"No MessageCommand found for {type.Name}");
            return new Noop();
        }
        try
        {
            return translator.Invoke(message);
        }
        catch (Exception exception)
        {
            Log.Error($"Error translating MessageCommand {type.Name}");
            Log.Exception(exception);
            throw;
        }
    }

    private static Translator? TranslatorFor(Type type)
    {
        if (transLookup is null)
            throw new InvalidOperationException("MessageCommands not Initialized!");
        if (transLookup.TryGetValue(type, out var exact))
            return exact;
        // The table is walked in the order of registration and the first fitting type wins, even
        // if a nearer base type was registered later.
        foreach (var (registered, translator) in transLookup)
        {
            if (registered.IsAssignableFrom(type))
                return translator;
        }
        return null;
    }

    private static IEnumerable<ConstructorInfo> MarkedConstructors(Type type)
    {
        // GetConstructors returns public instance constructors only, so a mark on any other has no
        // effect.
        foreach (var constructor in type.GetConstructors())
        {
            if (!constructor.IsDefined(typeof(MessageCommandConstructorAttribute)))
                continue;
            var count = constructor.GetParameters().Length;
            if (count == 1)
                yield return constructor;
            else
                Log.Error($"Incorrect number of parameters in {type}: {count} expecting 1");
        }
    }

    private static ConstructorInfo? Choose(List<ConstructorInfo> candidates, out string error)
    {
        error = "Too many constructors for type";
        if (candidates.Count == 1)
            return candidates[0];
        if (candidates.Count > 2)
            return null;

        // Exactly two candidates are left here. One override among them wins; with none or two the
        // result is null, and the error tells which it was.
        var overrides = candidates.FindAll(candidate => candidate.GetCustomAttribute<MessageCommandConstructorAttribute>()!.IsOverride);
        error = overrides.Count == 0 ? "No overrides defined for type" : "Multiple overrides defined for type";
        return overrides.Count == 1 ? overrides[0] : null;
    }

    private static string? Owner(ConstructorInfo constructor) => constructor.DeclaringType!.AssemblyQualifiedName;

    private readonly struct Translator(ConstructorInfo constructor)
    {
        /// <summary>
        /// Prepared once for each constructor, so that a message costs no new reflection lookup.
        /// </summary>
        private readonly ConstructorInvoker invoker = ConstructorInvoker.Create(constructor);

        public Command Invoke(object message) => (Command)invoker.Invoke(message);
    }
}
