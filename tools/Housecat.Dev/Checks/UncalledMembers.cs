/*
 * Learns from the IL of the Housecat assemblies in the program's folder which methods and fields
 * are referred to, and holds that against the marks on the game's own members. FindMismarked has
 * FindCalled fill a set of names through NoteCalls, then goes through the members of GameTypes and
 * describes each one whose mark disagrees with the set. The two sides meet as strings made by
 * NameOf, which leave out parameters, so overloads share an entry and a call to one counts for the
 * others too.
 */
using System.CodeDom.Compiler;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using Housecat.Game;

namespace Housecat.Dev.Checks;

/// <summary>
/// Compares what nobody calls, in the whole game and its tools, with what is marked as <see cref="UncalledAttribute"/>.
/// </summary>
internal static class UncalledMembers
{
    private const string Unused = "Housecat.Game.Unused";
    /// <summary>
    /// DeclaredOnly leaves an inherited member to the type that declares it, so it isn't judged
    /// again for every subclass.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    /// <summary>By the first byte of an instruction, or the second where that is <c>0xFE</c>.</summary>
    private static readonly Dictionary<short, OpCode> OpCodesByValue = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public static IReadOnlyList<string> FindMismarked()
    {
        var called = FindCalled();
        // A member is reported when both flags are equal: unmarked and uncalled, or marked and
        // called. A marked member that isn't offered counts as called, so a mark in a place where
        // it means nothing is reported too.
        return
        [
            .. GameTypes()
                .SelectMany(type => type.GetMembers(Own).Where(member => IsOffered(member) || IsMarked(member)))
                .Select(member => (member, IsCalled: !IsOffered(member) || IsCalled(member, called)))
                .Where(found => found.IsCalled == IsMarked(found.member))
                .Select(found =>
                    found.IsCalled
                        ? $"{NameOf(found.member)} is marked as uncalled, but is called."
                        : $"{NameOf(found.member)} is called by nobody."
                )
                .Order(),
        ];
    }

    /// <summary>
    /// A record has a PrintMembers method from the compiler, which is how records are recognised
    /// and left out. A mark on a type takes its members out of the comparison.
    /// </summary>
    private static IEnumerable<Type> GameTypes() =>
        typeof(UncalledAttribute)
            .Assembly.GetTypes()
            .Where(type =>
                type is { IsEnum: false, IsInterface: false }
                && !type.IsSubclassOf(typeof(Delegate))
                && !IsGenerated(type)
                && !IsUnused(type)
                && !IsMarked(type)
                && type.GetMethod("PrintMembers", Own) is null
            );

    private static HashSet<string> FindCalled()
    {
        var called = new HashSet<string>();
        // Tests are left out, so a member that only they call still counts as uncalled. The same
        // goes for calls from the unused namespace, skipped below.
        var assemblies = Directory
            .EnumerateFiles(AppContext.BaseDirectory, "Housecat.*.dll")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => !name.EndsWith(".Tests"));
        foreach (var type in assemblies.SelectMany(name => Assembly.Load(name).GetTypes()))
            if (!IsUnused(type))
                foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
                    NoteCalls(method, called);
        return called;
    }

    private static void NoteCalls(MethodBase method, HashSet<string> called)
    {
        // Abstract methods have no body and give an empty array, so the loop doesn't run for them.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var typeArguments = method.DeclaringType!.GetGenericArguments();
        // Constructors come through here as well, and asking one for generic arguments throws,
        // hence the test first.
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var at = 0; at < code.Length; )
        {
            // Two-byte codes are keyed as a signed short, just as OpCode.Value gives them: the
            // bytes FE 01 become 0xFE01, which is -511.
            var operation = OpCodesByValue[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += operation.Size;
            if (operation.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok)
            {
                // The operand is a four-byte metadata token. In generic code it may refer to type
                // parameters, which resolve only with the arguments of the surrounding type and
                // method.
                var member = method.Module.ResolveMember(
                    BitConverter.ToInt32(code, at),
                    typeArguments,
                    methodArguments
                )!;
                // A method that calls itself isn't thereby called by others, and storing to an
                // instance field isn't a use of it: a field that is written but not read stays
                // uncalled.
                if (member != method && operation != OpCodes.Stfld)
                    called.Add(NameOf(member));
            }
            at += SizeOfOperand(operation.OperandType, code, at);
        }
    }

    /// <summary>
    /// The step must be exact, or operand bytes would be read as the next instruction. A switch
    /// holds a count and then that many four-byte targets, so three targets take 4 + 4 * 3 = 16
    /// bytes.
    /// </summary>
    private static int SizeOfOperand(OperandType operand, byte[] code, int at) =>
        operand switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
            _ => 4,
        };

    /// <summary>
    /// Whether others could call it by its name. What the engine or an interface calls is not its own to offer.
    /// </summary>
    private static bool IsOffered(MemberInfo member) =>
        !IsGenerated(member)
        && member switch
        {
            MethodInfo method => !method.IsSpecialName && method.Name != "Construct" && IsOfferedMethod(method),
            PropertyInfo property => property.GetAccessors(nonPublic: true).Any(IsOfferedMethod),
            EventInfo hook => IsOfferedMethod(hook.AddMethod!),
            FieldInfo field => field is { IsPrivate: false, IsLiteral: false },
            _ => false,
        };

    /// <summary>
    /// Overrides are reached through their base method, and final virtual methods are how the
    /// compiler implements an interface. The last test compares names alone, so a method that
    /// shares its name with one of an interface's isn't offered, whatever its parameters.
    /// </summary>
    private static bool IsOfferedMethod(MethodInfo method) =>
        !method.IsPrivate
        && !(method.IsVirtual && (method.IsFinal || method.GetBaseDefinition() != method))
        && !method.DeclaringType!.GetInterfaces().Any(known => known.GetMethod(method.Name) is not null);

    /// <summary>
    /// A property counts as called through an accessor that is itself offered, so use of a private
    /// setter doesn't help a public getter. An event counts once somebody subscribes; raising it is
    /// not enough.
    /// </summary>
    private static bool IsCalled(MemberInfo member, HashSet<string> called) =>
        member switch
        {
            PropertyInfo property => property
                .GetAccessors(nonPublic: true)
                .Any(accessor => IsOfferedMethod(accessor) && called.Contains(NameOf(accessor))),
            EventInfo hook => called.Contains(NameOf(hook.AddMethod!)),
            _ => called.Contains(NameOf(member)),
        };

    private static bool IsMarked(MemberInfo member) => member.IsDefined(typeof(UncalledAttribute), inherit: false);

    private static bool IsGenerated(MemberInfo member) =>
        member.Name.Contains('<')
        || member.IsDefined(typeof(CompilerGeneratedAttribute))
        || member.IsDefined(typeof(GeneratedCodeAttribute));

    private static bool IsUnused(Type type) => type.Namespace?.StartsWith(Unused) == true;

    /// <summary>
    /// Constructed generic types are taken back to their definition, so that a call on a
    /// Box&lt;int&gt; and the declaration in Box&lt;T&gt; give the same name.
    /// </summary>
    private static string NameOf(MemberInfo member)
    {
        var type = member.DeclaringType is { IsGenericType: true } generic
            ? generic.GetGenericTypeDefinition()
            : member.DeclaringType;
        return $"{type?.FullName}.{member.Name}";
    }
}
