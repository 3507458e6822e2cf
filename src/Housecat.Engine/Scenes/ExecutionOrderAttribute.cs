namespace Housecat.Engine.Scenes;

/// <summary>
/// Lower orders wake, start and run first. Behaviours have 0, and plain components come before them all.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExecutionOrderAttribute(int order) : Attribute
{
    public const int PlainComponents = -100_000;

    public int Order => order;
}
