/*
 * Covers materials and pictures as plain objects, without starting a runtime. One test follows
 * values from shader text into a material and then overrides them, one checks that a clone shares
 * no changeable state, and one sends a picture through PNG and back.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Tests.Graphics;

public class MaterialTests
{
    [Fact]
    public void Defaults_and_render_state_come_from_the_shader_until_they_are_set()
    {
        var material = new Material(
            new Shader(
                "Test",
                """
                #include "Transparent.glsl"
                #pragma stencil_reference _Group
                #pragma default _Mask black // unpainted
                #pragma default _ZTest Greater
                uniform vec3 _Size = vec3(0.5);
                uniform int _Group = 3;
                OPTIONAL uniform float _Shine = 0.25;
                uniform sampler2D _Mask;
                """
            )
        );

        // A vec3 is read back as four numbers, with 0 for the missing last one.
        Assert.Equal(new Vector4(0.5f, 0.5f, 0.5f, 0), material.GetVector("_Size"));
        Assert.Equal(0.25f, material.GetFloat("_Shine"));
        Assert.Equal(["_Shine"], material.Shader.OptionalProperties);
        Assert.Same(ImageTexture.Black, material.GetTexture("_Mask"));
        Assert.False(material.Has("_Version"));
        Assert.Equal(
            (3000, 3, Comparison.Greater, true),
            (material.RenderQueue, material.State.StencilReference, material.DepthTest, material.State.Blends)
        );

        material.SetFloat("_ZTest", 8);
        material.SetFloat("_Group", 4);
        Assert.Equal((Comparison.Always, 4), (material.DepthTest, material.State.StencilReference));
    }

    [Fact]
    public void A_clone_starts_equal_and_changes_alone()
    {
        var first = new Material(BuiltInShaders.Toon, Colour.Red) { RenderQueue = 2100 };
        first.EnableKeyword("CV_USE_DISSOLVE");
        first.SetFloats("_Waves", [1, 2]);
        first.SetTextureScale("_BaseMap", new Vector2(3, 3));

        var copy = first.Clone();
        Assert.Equal((Colour.Red, 2100, first.Variant), (copy.Colour, copy.RenderQueue, copy.Variant));

        // Touches three kinds of state: keywords, an array and a vector. If the clone shared the
        // array, the first material would read 5 and 6 as well.
        copy.DisableKeyword("CV_USE_DISSOLVE");
        copy.SetFloats("_Waves", [5, 6]);
        copy.SetTextureOffset("_BaseMap", Vector2.One);
        Assert.True(first.HasKeyword("CV_USE_DISSOLVE"));
        Assert.Equal([1f, 2f], first.GetFloats("_Waves"));
        Assert.Equal(new Vector4(3, 3, 0, 0), first.GetVector("_BaseMap_ST"));
        // Scale and offset share one vector, scale first. Setting the copy's offset to 1 must
        // therefore keep its scale of 3.
        Assert.Equal(new Vector4(3, 3, 1, 1), copy.GetVector("_BaseMap_ST"));
    }

    [Fact]
    public void A_picture_survives_a_file_the_right_way_up_and_other_bytes_are_refused()
    {
        // Unequal sides, with red growing along X and green along Y, make a flipped or turned
        // picture differ in its bytes.
        var picture = ImageTexture.Generate(3, 5, uv => new Colour(uv.X, uv.Y, 0));

        Assert.Equal(picture.Bytes, ImageTexture.Decode(picture.EncodePng())!.Bytes);
        Assert.Null(ImageTexture.Decode("not a picture"u8));
    }
}
