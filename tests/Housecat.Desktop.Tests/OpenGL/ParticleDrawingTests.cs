/*
 * Emits two particles in front of a camera and checks their size, outline, order and colour, and
 * that drawing them allocates nothing.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class ParticleDrawingTests : IDisposable
{
    private readonly DrawnRuntime _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Particles_face_the_camera_in_their_size_and_outline_with_the_nearest_in_front()
    {
        _test.AddCamera(towards: Vector3.UnitX);
        var background = _test.ColourAt(0.71f, 0.29f);
        // Without speed, and with a life longer than the test, the particles stay where they are
        // emitted.
        var system = _test.Spawn(
            new ParticleSystem
            {
                StartSpeed = 0,
                StartSize = 1,
                StartLifetime = 10,
            },
            at: Vector3.UnitX
        );
        system.SceneObject.Add(new ParticleRenderer(ParticleLook.Drop));

        system.Emit(1, colour: Colour.Red);
        // Emitted last but farther away, so it covers the red one unless the particles are sorted
        // by distance.
        system.Emit(1, new Vector3(2, 0, 0), Colour.Green);

        AssertColour(Colour.Red, _test.ColourAt());
        // This point is 0.42 units from the middle and inside the radius of 0.5. The next is 0.42
        // off on both axes, 0.59 in all: within the quad but outside the round outline.
        AssertColour(Colour.Red, _test.ColourAt(0.71f, 0.5f));
        AssertColour(background, _test.ColourAt(0.71f, 0.29f));

        system.ColourOverLife = new Gradient(Colour.Grey, Colour.Grey);
        AssertColour(Colour.Red * Colour.Grey, _test.ColourAt());
        Assert.Equal(0, _test.AllocatedIn(10));
    }
}
