/*
 * Copies two animator parameters to the light's shader in every frame, after starting both at
 * zero. The clip therefore has the last word: a value set on these properties from elsewhere lasts
 * until the next frame.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>Lets an animation clip drive the material of the wardrobe's light.</summary>
public sealed class WardrobeLightUpdater : Behaviour
{
    // The animator's parameters.
    public const string Influence = "_lightInfluence";
    public const string Weight = "_lightWeight";

    /// <summary>
    /// Fed from Influence, despite the different name; LightWeight is fed from Weight.
    /// </summary>
    private static readonly ShaderProperty LightEnabling = "_LightEnabling";
    private static readonly ShaderProperty LightWeight = "_LightWeight";

    internal Animator animator;
    internal Material material;

    protected override void OnStart() => Apply(0f, 0f);

    protected override void OnFrame() => Apply(animator.GetFloat(Influence), animator.GetFloat(Weight));

    private void Apply(float enabling, float weight)
    {
        material.SetFloat(LightEnabling, enabling);
        material.SetFloat(LightWeight, weight);
    }
}
