using System.Numerics;

namespace Vyx2.Hud;

/// <summary>Contains one value of each type, to test the editor of the settings page.</summary>
public sealed class CheatMenuTestObject : ConfigAsset
{
    public enum EnumTest
    {
        Hello = 0,
        Hi = 1,
        Yo = 2,
        Goodbye = 3,
    }

    public bool TestBool { get; set; }

    public float TestFloat { get; set; }

    public int TestInt { get; set; }

    public string TestString { get; set; } = "";

    public Vector2 TestVector2 { get; set; }

    public Vector3 TestVector3 { get; set; }

    public EnumTest TestEnum { get; set; }
}
