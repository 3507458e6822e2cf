namespace Housecat.Engine.Scenes;

/// <summary>Marks a settable field or property that is running state or a second view of a setting.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotClonedAttribute : Attribute;
