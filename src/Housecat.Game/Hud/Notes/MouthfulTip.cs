using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Names the key that empties the mouth while it would do so, as a mouth picks things up unasked, and the button that
/// eats what is in the paw.
/// </summary>
public sealed class MouthfulTip : Behaviour
{
    internal SceneObject _card;
    internal SceneObject _eatCard;

    private Mouth? _mouth;

    protected override void OnStart() => _mouth = Scene.Find<Mouth>();

    protected override void OnFrame()
    {
        _card.SetActive(_mouth is { IsObjectInMouth: true } && !ObjectGrabInteractor.IsInProcess);
        _eatCard.SetActive(_mouth?.FoodInPaw is { IsCanBeEaten: true, IsEaten: false });
    }
}
