/*
 * Hangs a mirror in front of the camera, with one square behind the eye and one behind the wall,
 * and checks which of them the glass shows.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public class MirrorTests
{
    [Fact]
    public void A_mirror_shows_what_is_behind_the_eye_on_its_own_side_and_not_what_is_behind_the_wall()
    {
        const float TintOfGlass = 0.2f;
        using var test = new DrawnRuntime();
        test.AddCamera();
        test.Runtime.Scene.Spawn(WallMirrors.Wide(), Vector3.UnitZ, Quaternion.Identity);
        // Turned round so that its front faces the glass. Its reflection seems to stand at z 3, so
        // its middle appears at 0.5 + 1 / 6 = 0.67 of the width.
        Square(Colour.Red, new Vector3(1, 0, -1)).Transform.EulerAngles = new Vector3(0, 180, 0);
        // Seen straight through the glass this would span 0.125 to 0.375 of the width, so the
        // check at 0.33 would find it.
        Square(Colour.Green, new Vector3(-1, 0, 2));

        test.RunFrames(2);

        AssertColour(Colour.Red, test.ColourAt(0.67f), TintOfGlass);
        AssertColour(Colour.Black, test.ColourAt(0.33f), TintOfGlass);

        MeshRenderer Square(Colour colour, Vector3 at) =>
            test.Show(Primitives.Quad(), new(BuiltInShaders.Unlit, colour), at);
    }
}
