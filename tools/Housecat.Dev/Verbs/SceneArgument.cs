/*
 * Defines the scene argument that several verbs share, and turns what was typed into the scenes to
 * work on. Required and Optional differ in arity and description only.
 */
using System.CommandLine;
using Housecat.Content;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal static class SceneArgument
{
    public static Argument<SceneType?> Required() =>
        Make(ArgumentArity.ExactlyOne, "The scene to load, with a new save.");

    public static Argument<SceneType?> Optional() =>
        Make(ArgumentArity.ZeroOrOne, "One scene; every scene if left out.");

    /// <summary>
    /// Null means that no scene was given, and stands for the whole catalogue. A required argument
    /// thus yields exactly one scene, which is why its verbs can call Single.
    /// </summary>
    public static IEnumerable<SceneType> ScenesOf(this ParseResult arguments, Argument<SceneType?> argument) =>
        arguments.GetValue(argument) is { } scene ? [scene] : SceneCatalogue.Types;

    private static Argument<SceneType?> Make(ArgumentArity arity, string description)
    {
        string[] names = [.. SceneCatalogue.Types.Select(scene => $"{scene}")];
        var argument = new Argument<SceneType?>("scene")
        {
            Arity = arity,
            HelpName = "scene",
            Description = $"{description} There are {string.Join(", ", names)}.",
        };
        argument.AcceptOnlyFromAmong(names);
        return argument;
    }
}
