namespace Vyx2.Creations;

public sealed class UGCModelFactoryText : UGCModelFactoryType
{
    public float DefaultWidth { get; set; } = 5f;

    public string DefaultText { get; set; } = "";

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        Task.FromResult<UGCElementModel?>(new UGCTextModel { Width = DefaultWidth, Text = DefaultText });
}
