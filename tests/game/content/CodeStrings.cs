/*
 * Reads the IL of the given types and replays it on a simulated evaluation stack, to yield string
 * constants and the calls that take them as first argument. Instructions cuts the bytes into
 * offset, opcode and operand; In(MethodBase) follows them in order and tracks only which constants
 * may lie in each slot. A slot holds a set, because branches can leave different strings in the
 * same place. A string that travels through a local variable is yielded by itself, but not linked
 * to the call.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Tests;

/// <summary>Reads the compiled code for its string constants, and for the calls that they go into.</summary>
internal static class CodeStrings
{
    /// <summary>
    /// Inherited members are left out, so a method is read under the type that declares it.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    private static readonly Dictionary<short, OpCode> OpCodeByValue =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>A constant comes once by itself, and again for a call whose first argument it is.</summary>
    public static IEnumerable<Use> In(IEnumerable<Type> types) => types.SelectMany(type =>
        type.GetFields(Declared).Where(field => field.IsLiteral).Select(field => field.GetRawConstantValue()).OfType<string>()
            .Select(text => new Use(text, type))
            .Concat(type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)).SelectMany(In)));

    /// <summary>Walks the method once, and keeps for each place on its stack the constants that may lie there.</summary>
    private static IEnumerable<Use> In(MethodBase method)
    {
        // The bottom slot comes first; an empty array stands for a value that is no known
        // constant.
        List<string[]> stack = [];
        // Filled when a jump is met and read when its target is reached, so it serves forward
        // jumps.
        Dictionary<int, List<string[]>> afterJumps = [];
        foreach (var (offset, code, operand) in Instructions(method))
        {
            // For L.LT(x ? "a" : "b") one string arrives by the jump and the other by falling
            // through; joined, the slot holds both.
            if (afterJumps.TryGetValue(offset, out var jumped))
                stack = Join(jumped, stack);

            // ldftn carries a method token too, but calls nothing, so the flow control is checked
            // as well.
            var callee = code.OperandType == OperandType.InlineMethod && code.FlowControl == FlowControl.Call ? Callee(method, operand) : null;
            var parameters = callee?.GetParameters().Length ?? 0;
            // With [this, "a", "b"] and two parameters, ^2 is "a". The count guards against a
            // tracked stack that is shorter than the real one, as in a catch block, whose
            // exception isn't tracked.
            if (parameters > 0 && parameters <= stack.Count)
            {
                foreach (var text in stack[^parameters])
                    yield return new Use(text, method.DeclaringType!, callee);
            }

            string[] pushed = code == OpCodes.Ldstr ? [method.Module.ResolveString(operand)] : [];
            foreach (var text in pushed)
                yield return new Use(text, method.DeclaringType!);

            // The opcode of a call doesn't tell its counts, so they come from the signature.
            // Newobj goes first: its constructor isn't static, yet no instance is popped.
            var (pops, pushes) = callee is null ? (Count(code.StackBehaviourPop), Count(code.StackBehaviourPush))
                : code == OpCodes.Newobj ? (parameters, 1)
                : (parameters + (callee.IsStatic ? 0 : 1), callee is MethodInfo returning && returning.ReturnType != typeof(void) ? 1 : 0);
            stack = [.. stack.SkipLast(pops), .. Enumerable.Repeat(pushed, pushes)];

            if (code.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget)
                afterJumps[operand] = Join(stack, afterJumps.GetValueOrDefault(operand, []));
            // Nothing falls through from here; a jump to the next instruction brings its own
            // stack.
            if (code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack = [];
        }
    }

    /// <summary>
    /// The depth is that of the first list: [a, b] with [c] gives [a or c, b].
    /// </summary>
    private static List<string[]> Join(List<string[]> one, List<string[]> other) =>
        [.. one.Select((texts, place) => texts.Union(other.ElementAtOrDefault(place) ?? []).ToArray())];

    // The names count for us: "Popi_popi" takes two.
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : $"{behaviour}".Split('_').Length;

    /// <summary>
    /// The generic arguments resolve tokens that mention type parameters. Constructors have none of
    /// their own and would throw if asked.
    /// </summary>
    private static MethodBase? Callee(MethodBase caller, int token) =>
        caller.Module.ResolveMethod(token, caller.DeclaringType!.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);

    /// <summary>The operand is a token, or the offset that a jump leads to.</summary>
    private static IEnumerable<(int Offset, OpCode Code, int Operand)> Instructions(MethodBase method)
    {
        var bytes = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var offset = 0; offset < bytes.Length;)
        {
            // The cast makes two-byte codes negative, as OpCode.Value has them: 0xfe 0x01 becomes
            // -511.
            var code = OpCodeByValue[bytes[offset] == 0xfe ? (short)(0xfe00 | bytes[offset + 1]) : bytes[offset]];
            var at = offset + code.Size;
            // A switch with three targets takes 4 + 4 * 3 = 16 bytes.
            var next = at + code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
                _ => 4,
            };
            // Distances count from the next instruction: a short jump at 10 with distance 5 leads
            // to 12 + 5 = 17.
            yield return (offset, code, code.OperandType switch
            {
                OperandType.ShortInlineBrTarget => next + (sbyte)bytes[at],
                OperandType.InlineBrTarget => next + BitConverter.ToInt32(bytes, at),
                OperandType.InlineMethod or OperandType.InlineString => BitConverter.ToInt32(bytes, at),
                _ => 0,
            });
            offset = next;
        }
    }

    public sealed record Use(string Text, Type Owner, MethodBase? PassedTo = null);
}
