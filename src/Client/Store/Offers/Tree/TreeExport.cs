/*
 * Takes a built tree back to data: SaveObject recurses from the root, measures each element
 * through RectOf and passes the other components through Save, and Write stores the result as JSON
 * in the data folder. Names, component data and their order come from the nodes, while visibility
 * and geometry come from the live elements.
 */
namespace Vell.Client;

/// <summary>Writes elements back into the format that they were built from, as they lie on the screen now.</summary>
static class TreeExport
{
    const string Folder = "_Quonvale";

    /// <summary>Tells the file's path.</summary>
    public static string Write(OfferElement root)
    {
        // The name comes from the server.
        var name = string.Concat(root.Node.Name.Where(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-' or ' ').Take(80));
        // The name keeps at most 80 letters, digits, underscores, hyphens and spaces, so
        // Summer/Pack: 2 becomes SummerPack 2.txt; names that come out equal write to the same
        // file.
        var path = DataFolder.PathOf(Path.Combine(Folder, name + ".txt"));
        File.WriteAllText(path, Use.ToJson(new[] { SaveObject(root) }));
        Console.WriteLine("Write Completed!");
        return path;
    }

    static ObjectbaseData SaveObject(OfferElement element) => new()
    {
        Name = element.Node.Name,
        Active = element.IsVisible,
        componentList =
        [
            new() { Type = ComponentType.Rect, Data = RectOf(element) },
            .. element.Node.componentList.Where(component => component.Type != ComponentType.Rect).Select(component => Save(element, component)),
        ],
        childDataList = [.. element.Elements.Select(SaveObject)],
    };

    /// <summary>Pictures are left for the author to name.</summary>
    static ComponentData Save(OfferElement element, ComponentData component)
    {
        switch (component.Type)
        {
            case ComponentType.Image or ComponentType.SideProductIcon:
                var image = Use.Cast<ImageData>(component.Data)!;
                image.value = null;
                image.sliceBorders = default;
                // The element's name decides the type here, not the component: sim becomes a side
                // product icon, and others an ordinary image.
                return new() { Type = element.Name == "sim" ? ComponentType.SideProductIcon : ComponentType.Image, Data = image };

            case ComponentType.RawImage:
                var raw = Use.Cast<RawImageData>(component.Data)!;
                raw.value = null;
                return new() { Type = component.Type, Data = raw };

            default:
                return component;
        }
    }

    static RectData RectOf(OfferElement element)
    {
        var size = Anchored.GetSize(element) ?? default;
        // Position is where the pivot lies, so the corner is found by going back by the pivot's
        // share of the size: position 100, width 40 and pivot 0.5 give 80, and the far side is
        // 120.
        var corner = element.Position - new Vector(size.X * element.Pivot.X, size.Y * element.Pivot.Y);
        return new()
        {
            LPosition = Of(element.Position),
            LEuler = new((float)element.AngleX, (float)element.AngleY, (float)element.Angle),
            LScale = new((float)element.ScaleX, (float)element.ScaleY, 1),
            SizeDelta = Of((Point)size),
            MinAnc = Of(Anchored.GetAnchorMin(element)),
            MaxAnc = Of(Anchored.GetAnchorMax(element)),
            MinOffset = Of(corner),
            MaxOffset = Of(corner + size),
            AnchorPos = Of(element.Position),
            Pivot = Of(element.Pivot),
        };

        static Axes Of(Point point) => new((float)point.X, (float)point.Y);
    }
}
