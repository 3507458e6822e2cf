namespace Housecat.Engine.Scenes;

/// <summary>
/// The classes of component that a search for one class or interface takes in. A scene is searched for hundreds of them
/// as it loads, which is more than the runtime remembers at a time.
/// </summary>
internal sealed class ComponentKind
{
    private readonly Type _type;

    /// <summary>By the number of a class. Other threads may fill it too, and what one of them loses is found again.</summary>
    private Answer[] _answers = [];

    private ComponentKind(Type type) => _type = type;

    private enum Answer : byte
    {
        Unknown,
        No,
        Yes,
    }

    public static ComponentKind Of<T>()
        where T : class => Kept<T>.Kind;

    public bool Includes(Component component)
    {
        if (_type.IsSealed)
            return component.GetType() == _type;

        var (answers, number) = (_answers, component.Traits.Number);
        var answer = number < answers.Length ? answers[number] : Answer.Unknown;
        return (answer == Answer.Unknown ? Examine(component, number) : answer) == Answer.Yes;
    }

    private Answer Examine(Component component, int number)
    {
        var answers = _answers;
        if (number >= answers.Length)
            Array.Resize(ref answers, number * 2 + 1);
        var answer = _type.IsInstanceOfType(component) ? Answer.Yes : Answer.No;
        answers[number] = answer;
        _answers = answers;
        return answer;
    }

    private static class Kept<T>
    {
        public static readonly ComponentKind Kind = new(typeof(T));
    }
}
