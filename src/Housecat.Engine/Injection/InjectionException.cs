/*
 * Thrown when Container.Resolve or a required injection finds nothing bound.
 */
namespace Housecat.Engine.Injection;

public sealed class InjectionException(string message) : Exception(message);
