using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Props.CatHoles;

// The destination's name is written across both doors, and parts in the middle as they open.
public sealed partial class TransitionHole
{
    /// <summary>In ems: more than any name needs on one side.</summary>
    private const float HalfLabelRoom = 20f;

    /// <summary>Centred on the line where the doors meet. It is hidden, and each door gets its own half.</summary>
    internal WorldLabel locationName;

    private void SplitLabel()
    {
        AddHalf(_leftDoor, side: -1f);
        AddHalf(_rightDoor, side: 1f);
        locationName.SceneObject.SetActive(false);
    }

    private void AddHalf(SlideDoor door, float side)
    {
        var room = HalfLabelRoom * locationName.FontSize;
        var canvas = Canvas.InWorld(
            "Door label",
            room,
            room,
            HalfLabelRoom * locationName.LetterHeight,
            door._door.SceneObject
        );
        canvas.Transform.SetPose(locationName.Transform.Position, locationName.Transform.Rotation);

        var half = new SceneObject("Half", canvas.SceneObject)
            .Add<Panel>()
            .Sized(room)
            .CentredAt(Anchor.Centre, side * room / 2f)
            .Masked();
        var text = new Label
        {
            Text = locationName.Text,
            FontSize = locationName.FontSize,
            Colour = locationName.Colour,
            Alignment = Anchor.Centre,
            Wraps = false,
        };
        new SceneObject("Text", half.SceneObject)
            .Add(text)
            .Sized(2f * room, room)
            .CentredAt(Anchor.Centre, -side * room / 2f);
    }
}
