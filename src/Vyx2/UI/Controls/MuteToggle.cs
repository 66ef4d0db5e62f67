using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Mutes a group of sounds. The toggle is on while the sounds are muted, so its "on" button is the one that unmutes them.</summary>
public sealed class MuteToggle : VYX2Toggle
{
    private readonly VYX2MixerGroupType.Names mixerGroupName;

    public MuteToggle(VYX2MixerGroupType.Names mixerGroupName, ButtonUI unmuteBtn, ButtonUI muteBtn)
        : base(unmuteBtn, muteBtn, AudioSettingsController.Instance.GetIsMixerGroupMuted(mixerGroupName))
    {
        this.mixerGroupName = mixerGroupName;
        OnValueChanged += SetMuted;
    }

    public override void Dispose()
    {
        OnValueChanged -= SetMuted;
        base.Dispose();
    }

    private void SetMuted(bool isMuted) => AudioSettingsController.Instance.SetMixerGroupMuted(mixerGroupName, isMuted);
}
