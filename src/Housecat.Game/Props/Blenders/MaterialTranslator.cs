using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Game.Props.Blenders;

/// <summary>The material that a fruit wears, and a renderer that wears its cut-away version.</summary>
public readonly record struct MaterialTranslator(Material DefaultMaterial, Renderer TargetRenderer);
