using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Butcher;
using Housecat.Game.Hud.Watch;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Says that the butcher stares at the cat's sweet, and at nothing else: from the floor only his knees are seen.
/// </summary>
public sealed class SweetNote : Behaviour
{
    internal SceneObject _card;
    internal SidePointer _pointer;

    private PlayerMovement _cat;
    private LookAtTouchedSweetFoodSideAction? _stare;

    public bool IsShowing => _card.IsActiveSelf;

    public void Construct(PlayerMovement cat) => _cat = cat;

    protected override void OnStart() => _stare = Scene.Find<LookAtTouchedSweetFoodSideAction>();

    protected override void OnFrame()
    {
        if (_stare is not { IsDestroyed: false })
            return;

        var isNews = _stare.IsStaring && !IsShowing;
        _card.SetActive(_stare.IsStaring);
        if (isNews)
            _card.Require<Panel>().Punch();
        if (IsShowing)
            _pointer.PointTo(_stare.Head.Position, _cat.Transform, "He only has eyes for sweets!");
    }
}
