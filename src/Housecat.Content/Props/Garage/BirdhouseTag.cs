using Housecat.Toolkit.Helpers;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Props.Garage;

public sealed class BirdhouseTag : Component, ITag;
