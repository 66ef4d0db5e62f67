/*
 * Tests pointer input and the typing of decimal numbers. Input is fed into the runtime and becomes
 * visible to InputUtility after a step of the loop. The validator needs no frames: it is called
 * directly with one character at a time and changes the text and the caret through its ref
 * parameters.
 */
using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Tests;

public sealed class InputTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Clicks_come_from_the_mouse_or_from_all_fingers_together()
    {
        runtime.Input.FeedButton(0, down: true);
        runtime.Loop.Step(0.02);
        Assert.True(InputUtility.GetMouseButtonDown(0));
        Assert.False(InputUtility.GetMouseButtonDown(1));

        runtime.Input.FeedTouch(1, TouchPhase.Began, Vector2.Zero);
        runtime.Loop.Step(0.02);
        Assert.True(InputUtility.GetMouseButtonDown(0));

        // The first finger is still down, so a second one is not a new click: the fingers count as
        // one button.
        runtime.Input.FeedTouch(2, TouchPhase.Began, Vector2.Zero);
        runtime.Loop.Step(0.02);
        Assert.False(InputUtility.GetMouseButtonDown(0));
    }

    [Fact]
    public void The_pointer_shows_on_a_point_of_a_plane()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.Transform.Position = new Vector3(3f, 2f, -10f);
        // The middle of the screen looks straight along z from the camera, so x and y stay at 3
        // and 2 and only the plane decides z.
        runtime.Input.FeedMouse(runtime.Screen.Size / 2f);
        runtime.Loop.Step(0.02);

        // The normal has length 5 on purpose: the point must not depend on it. The second plane
        // lies at z = -20, behind the camera at -10, and still gives a point.
        Assert.True(Maths.Same(new Vector3(3f, 2f, 4f), InputUtility.GetMousePositionOnPlane(new Vector3(0f, 0f, 5f), new Vector3(0f, 0f, 4f), camera)));
        Assert.True(Maths.Same(new Vector3(3f, 2f, -20f), InputUtility.GetMousePositionOnPlane(Vector3.UnitZ, new Vector3(0f, 0f, -20f), camera)));
    }

    /// <summary>
    /// A typed point becomes the separator of the culture, and a second separator is dropped, so
    /// "1.5.5" gives "1.55". Letters, signs and spaces are ignored. "123" already exceeds 100 and
    /// becomes "100", and "1.2345" stops at the four characters of the field's limit.
    /// </summary>
    [Theory]
    [InlineData("en-US", "12.5", "12.5")]
    [InlineData("de-DE", "1.5", "1,5")]
    [InlineData("en-US", "1.5.5", "1.55")]
    [InlineData("en-US", "a-1 2", "12")]
    [InlineData("en-US", "123456", "100")]
    [InlineData("en-US", "1.2345", "1.23")]
    public void A_decimal_number_is_typed_in_the_forms_of_the_country(string culture, string typed, string text)
    {
        var field = new SceneObject("field", rect: true).AddComponent<InputField>();
        field.Limit = 4;
        var validator = DecimalRichTextInputValidator.CreateInstance(CultureInfo.GetCultureInfo(culture));
        validator.UpperLimit = 100f;
        validator.InputField = field;

        var (shown, caret) = ("", 0);
        foreach (var character in typed)
            Assert.Equal('\0', validator.Validate(ref shown, ref caret, character));

        Assert.Equal((text, text.Length), (shown, caret));
    }

    [Fact]
    public void Too_large_a_number_becomes_the_largest()
    {
        var breaches = 0;
        var validator = new DecimalRichTextInputValidator { UpperLimit = 10f };
        validator.MaxBreachPrevented += () => breaches++;
        // With the caret at 0 the 5 goes before the 9. The resulting 59 is over the limit, so the
        // text becomes "10", the caret moves behind it and one breach is told. No input field is
        // needed for this.
        var (text, caret) = ("9", 0);

        validator.Validate(ref text, ref caret, '5');

        Assert.Equal(("10", 2, 1), (text, caret, breaches));
    }
}
