namespace Housecat.Game;

/// <summary>
/// Every place gives this setting a value of its own, so a change here would change nothing: look for it in
/// Housecat.Content. <c>./dev.sh check</c> keeps the marks true.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SetByContentAttribute : Attribute;
