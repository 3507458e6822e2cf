namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>The layers that every actor's animator has.</summary>
public static class SharedAnimatorLayers
{
    public const string Base = "BaseLayer";
    public const string Face = "Face";
    public const string UpperBody = "UpperBody";
    public const string RightHand = "RightHand";
    public const string Head = "Head";
}
