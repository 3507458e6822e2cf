using System.Reflection;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Checks;

/// <summary>What is wrong with a scene, the kinds of component in it, and which defaults of theirs it keeps.</summary>
internal sealed record CheckReport(
    SceneType Scene,
    IReadOnlyList<string> Problems,
    IReadOnlySet<Type> Kinds,
    IReadOnlyDictionary<FieldInfo, bool> Defaults
);
