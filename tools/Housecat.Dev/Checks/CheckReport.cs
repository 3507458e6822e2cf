using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Checks;

/// <summary>What is wrong with a scene, and the kinds of component in it.</summary>
internal sealed record CheckReport(SceneType Scene, IReadOnlyList<string> Problems, IReadOnlySet<Type> Kinds);
