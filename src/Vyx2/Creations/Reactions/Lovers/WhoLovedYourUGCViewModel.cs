using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A creation whose lovers are listed.</summary>
public sealed class WhoLovedYourUGCViewModel : ViewModel
{
    public string UgcID { get; set; } = "";

    public int Loves { get; set => SetField(ref field, value); }
}
