/*
 * Empty components that classify objects by type; Cutable alone does not implement ITag.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Breaking;

public sealed class Cutable : Component;

public sealed class BottleTag : Component, ITag;

public sealed class ShowcaseTag : Component, ITag;

public sealed class ShowcaseAttacherTag : Component, ITag;
