using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Kitchen.Eating;

/// <summary>Marks the protein cocktail for tasks and hints.</summary>
public sealed class ProteinCocktailTag : Component, ITag;
