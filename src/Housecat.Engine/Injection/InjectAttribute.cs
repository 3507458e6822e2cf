namespace Housecat.Engine.Injection;

/// <summary>
/// Marks a field that the container fills. As with the parameters of <c>Construct</c>, an array receives every
/// binding of its element type, and a nullable one may be left unbound.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;
