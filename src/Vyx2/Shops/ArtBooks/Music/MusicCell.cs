using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The common part of all song cells: layout ids and the preview button. After the preview, the creation's own music returns.</summary>
internal sealed class MusicCell : IDisposable
{
    public const string ResourceId = "music_item_renderer";
    public const string ButtonId = "d1900854-13e3-4a5e-91b3-d8c2aeb56ade";
    public const string SnapshotId = "6ef27bc3-3412-4c82-8fc4-04e0e49d86a7";
    public const string CurrencyContainerId = "0e459d77-e8bf-480d-819e-9d6a73e42451";
    private const string Listen = "340a4eb7-4974-4809-a385-6e472e6f90f0";

    public static readonly InWorldCell.Ids Ids = new(
        Content: "086bb24b-64eb-4727-b56f-803c93a42be2",
        InUseBorder: "46a4d3d6-f688-4a68-bf80-c658525a658e",
        Name: "69f23243-9372-4962-89f6-8b4ee5c00a33",
        Spinner: "cb893ab9-4bc6-4ecc-aec2-8ac85a42443c",
        TagContainer: "462ee99e-730f-48bc-83a0-dc69e8f354f4",
        SelectedBorder: "1c157a6d-d9cb-4d02-a7aa-e52cbc54f106");

    private readonly ItemListRendererBase cell;
    private readonly ToggleUI playAndPauseToggle;

    /// <param name="cell">A cell whose layout has loaded.</param>
    public MusicCell(ItemListRendererBase cell)
    {
        this.cell = cell;
        playAndPauseToggle = cell.Part<ToggleUI>(Listen);
        playAndPauseToggle.Toggle.Changed.Add(OnPlayAndPauseToggleValueChanged);
    }

    private bool IsPlaying => cell.Model is { } song && song == SoundPreviewer.CurrentMusicItemPlaying;

    public void Render() => playAndPauseToggle.Toggle.IsOn = IsPlaying;

    public void Dispose()
    {
        if (playAndPauseToggle.IsAlive())
            playAndPauseToggle.Toggle.Changed.Remove(OnPlayAndPauseToggleValueChanged);
    }

    /// <summary>Starts or stops the preview. A change that only shows the current playback state is ignored.</summary>
    private void OnPlayAndPauseToggleValueChanged(bool isOn)
    {
        if (isOn == IsPlaying)
            return;

        if (isOn)
        {
            SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.Play, cell.Model as VYXItemRelation);
            return;
        }

        SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.UserClickedStopButton);
        SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.Stop);
    }
}
