using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Game.Props.Doors;

/// <summary>All the fragments of a piece that are gone by one hit, those of earlier hits included.</summary>
public sealed record HitStep(List<MeshRenderer> hittMeshRenderers);
