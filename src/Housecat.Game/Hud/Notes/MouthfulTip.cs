using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;

namespace Housecat.Game.Hud.Notes;

/// <summary>Names the key that empties the mouth while it would do so, as a mouth picks things up unasked.</summary>
public sealed class MouthfulTip : Behaviour
{
    internal SceneObject _card;

    private Mouth? _mouth;

    protected override void OnStart() => _mouth = Scene.Find<Mouth>();

    protected override void OnFrame() =>
        _card.SetActive(_mouth is { IsObjectInMouth: true } && !ObjectGrabInteractor.IsInProcess);
}
