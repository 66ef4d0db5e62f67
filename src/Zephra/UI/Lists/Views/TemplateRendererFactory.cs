namespace Zephra.UI;

/// <summary>Creates renderers as copies of a template that is already loaded. The factory does not own the template.</summary>
public sealed class TemplateRendererFactory(SceneObject? template, Transform container) : IItemRendererFactory
{
    public IItemRenderer CreateInstance()
    {
        if (template is null)
            throw new NullReferenceException("Item Renderer Template is null. Forgot to call LoadTemplate(..)?");

        var instance = template.Instantiate(container);
        if (instance.Get<IItemRenderer>() is { } renderer)
            return renderer;

        instance.Destroy();
        throw new NullReferenceException($"Item Renderer Template {template.Name} doesn't contain an IItemRenderer component");
    }

    public void Dispose()
    {
    }
}
