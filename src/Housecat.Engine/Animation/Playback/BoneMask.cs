using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Playback;

/// <summary>The bones that a layer may move. Blend shapes, parameters and properties pass every mask.</summary>
public sealed class BoneMask
{
    private readonly string[] _branches;

    private BoneMask(string[] branches) => _branches = branches;

    /// <summary>These bones and everything under them.</summary>
    public static BoneMask Of(params string[] branches) => new(branches);

    internal bool Includes(Transform bone)
    {
        for (var each = bone; each is not null; each = each.Parent)
        {
            if (Array.IndexOf(_branches, each.SceneObject.Name) >= 0)
                return true;
        }
        return false;
    }
}
