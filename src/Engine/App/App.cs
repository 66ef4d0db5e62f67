/*
 * Passes each request on to the one Runtime held in a static field, so that callers need no
 * reference to it. The constructor of Runtime sets the field and its Dispose clears it near the
 * end, after the scenes are destroyed. Apart from Current, the properties throw when no program
 * runs.
 */
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Engine.Navigation;
using Engine.Physics;
using Engine.Storage;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;

namespace Engine;

/// <summary>Short access to the parts of the running program.</summary>
public static class App
{
    private static Runtime? current;

    /// <summary>The running program; null before its start and after its end.</summary>
    public static Runtime? Current
    {
        get => current;
        // Runtime sets this before it has made all its parts; until its constructor is done, a
        // property here can still return null. Dispose compares itself with this value, so a
        // second call does nothing.
        internal set => current = value;
    }

    /// <summary>
    /// Code that may run without a program must ask Current, which gives null instead of throwing.
    /// </summary>
    public static Runtime Runtime => current ?? throw new InvalidOperationException("No runtime has been started.");

    public static IPlatform Platform => Runtime.Platform;

    public static Clock Clock => Runtime.Clock;

    public static FrameLoop Loop => Runtime.Loop;

    public static LayerTable Layers => Runtime.Layers;

    public static TweenPlayer Tweens => Runtime.Tweens;

    public static Resources Resources => Runtime.Resources;

    public static SceneManager Scenes => Runtime.Scenes;

    public static InputState Input => Runtime.Input;

    public static UIEvents Events => Runtime.Events;

    public static Gestures Gestures => Runtime.Gestures;

    public static ScreenInfo Screen => Runtime.Screen;

    public static Lifecycle Lifecycle => Runtime.Lifecycle;

    public static Stage Stage => Runtime.Stage;

    public static AudioMixer Audio => Runtime.Audio;

    public static PhysicsWorld Physics => Runtime.Physics;

    public static NavigationWorld Navigation => Runtime.Navigation;

    public static Settings Settings => Runtime.Settings;

    public static ISecretStore Secrets => Runtime.Secrets;

    public static Folder DataFolder => Runtime.DataFolder;

    public static Folder CacheFolder => Runtime.CacheFolder;

    public static Layout Layout => Runtime.Layout;

    public static FontTable Fonts => Runtime.Fonts;
}
