/*
 * Starts the offline framework, gives the UI camera a plain background, and opens the volume menu.
 * One slider group is set to 0.4 before opening, so the menu starts with a value set here.
 */
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Vyx2.Assets;
using Zephra.Core;

namespace Gallery.Pages;

/// <summary>The screen on which players set volumes.</summary>
internal static class SoundOptionsPage
{
    public static void Show()
    {
        OfflineFramework.Start();
        Managers.UIManager.Camera.Clear = CameraClear.Color;
        Managers.UIManager.Camera.Background = new Color(0.5f, 0.72f, 0.75f);
        AudioSettingsController.Instance.SetSliderGroupValue(VYX2MixerGroupType.SettingsSliderGroupNames.SfxUI, 0.4f);
        Managers.UIManager.Open<OptionsSoundControllerMenu>("Front");
    }
}
