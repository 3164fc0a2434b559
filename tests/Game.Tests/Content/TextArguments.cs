using System.Reflection;
using System.Reflection.Emit;

namespace Fennoway.Tests.Game;

/// <summary>Follows compiled code for the texts that it hands over as they stand there, and the parameters that take them.</summary>
sealed class TextArguments(MethodBase method, ILookup<(MethodBase, int), string> handed)
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OpCode> Codes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    readonly byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
    readonly List<(ParameterInfo Taker, string Text)> found = [];
    /// <summary>Each value with the texts that it may be: none for most, several where the code chooses.</summary>
    string[][] stack = [];
    /// <summary>The stack that a jump brings along, by the place where it arrives.</summary>
    readonly Dictionary<int, string[][]> brought = [];

    /// <summary>Those that a method gets and hands on are followed, too, one call far.</summary>
    public static IEnumerable<(ParameterInfo Taker, string Text, Type By)> In(Assembly assembly)
    {
        var handed = In(assembly, Array.Empty<string>().ToLookup(_ => default((MethodBase, int))));
        return In(assembly, handed.ToLookup(use => ((MethodBase)use.Taker.Member, use.Taker.Position), use => use.Text));
    }

    static IEnumerable<(ParameterInfo Taker, string Text, Type By)> In(Assembly assembly, ILookup<(MethodBase, int), string> handed) =>
        from type in assembly.GetTypes()
        from method in type.GetMembers(Own).OfType<MethodBase>()
        from argument in new TextArguments(method, handed).Read()
        select (argument.Taker, argument.Text, type);

    List<(ParameterInfo Taker, string Text)> Read()
    {
        for (var at = 0; at < code.Length;)
        {
            stack = Either(stack, brought.GetValueOrDefault(at, []));
            var step = Codes[code[at] == 0xFE ? 0xFE00 | code[++at] : code[at]];
            var operand = ++at;
            at += SizeOf(step.OperandType, operand);
            if (step.FlowControl == FlowControl.Call && step.OperandType == OperandType.InlineMethod) Call(operand, isNew: step == OpCodes.Newobj);
            else Change(Count(step.StackBehaviourPop), Count(step.StackBehaviourPush));
            if (step == OpCodes.Ldstr) stack[^1] = [method.Module.ResolveString(Number(operand))];
            if (Argument(step, operand) is { } argument) stack[^1] = [.. handed[(method, argument - (method.IsStatic ? 0 : 1))].Distinct()];
            foreach (var target in Targets(step.OperandType, operand, at)) brought[target] = Either(stack, brought.GetValueOrDefault(target, []));
            if (step.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
        }
        return found;
    }

    int? Argument(OpCode step, int operand) => step.Name switch
    {
        "ldarg.s" => code[operand],
        ['l', 'd', 'a', 'r', 'g', '.', var number] => number - '0',
        _ => null,
    };

    void Call(int operand, bool isNew)
    {
        var called = method.Module.ResolveMethod(Number(operand), method.DeclaringType!.GetGenericArguments(),
            method.IsGenericMethod ? method.GetGenericArguments() : null)!;
        var takers = called.GetParameters();
        foreach (var (taker, texts) in takers.Reverse().Zip(stack.Reverse())) found.AddRange(texts.Select(text => (taker, text)));
        var answers = isNew || called is MethodInfo { ReturnType: var type } && type != typeof(void);
        Change(takers.Length + (isNew || called.IsStatic ? 0 : 1), answers ? 1 : 0);
    }

    void Change(int taken, int added) => stack = [.. stack.SkipLast(taken), .. Enumerable.Repeat<string[]>([], added)];

    /// <summary>Where two ways meet. One that ended before brings nothing.</summary>
    static string[][] Either(string[][] one, string[][] other) =>
        one.Length == other.Length ? [.. one.Zip(other, (a, b) => a.Union(b).ToArray())] : one.Length > other.Length ? one : other;

    /// <summary>"Popref_popi_popi" stands for three values, "Pop0" for none.</summary>
    static int Count(StackBehaviour change) => $"{change}".EndsWith('0') ? 0 : $"{change}".Split('_').Length;

    int Number(int at) => BitConverter.ToInt32(code, at);

    int SizeOf(OperandType type, int operand) => type switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * Number(operand),
        _ => 4,
    };

    IEnumerable<int> Targets(OperandType type, int operand, int next) => type switch
    {
        OperandType.ShortInlineBrTarget => [next + (sbyte)code[operand]],
        OperandType.InlineBrTarget => [next + Number(operand)],
        OperandType.InlineSwitch => Enumerable.Range(1, Number(operand)).Select(i => next + Number(operand + 4 * i)),
        _ => [],
    };
}
