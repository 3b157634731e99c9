/*
 * Turns a model's own file into a flat run of bytes and builds a mesh from such bytes. Materials
 * go by name together with their look, so that reading can find them among the caller's materials.
 * Both methods must keep the same order of fields, since the bytes carry no marks.
 */
namespace RooftopRedline.Engine;

/// <summary>One mesh with its parts, as it lies in memory.</summary>
static class ReadyMesh
{
    /// <summary>How its own file describes a material. It counts only if nobody has described one of that name before.</summary>
    readonly record struct Look(Vector4 Colour, float Gloss, float Metal, float Coat);

    public static void Write(BinaryWriter file, Stream own, string name)
    {
        // A collection of its own, needed again below to turn each material back into its name.
        var materials = new Materials();
        var mesh = new MeshReader(materials, []).Read(own, name);
        file.Write(mesh.IsSkinned);
        file.Write(mesh.SolidCount);
        file.Write(mesh.Materials.Length);
        foreach (var material in mesh.Materials)
        {
            file.Write(materials.NameOf(material));
            MeshFile.WriteAll<Look>(file, [new(material.Colour.Values, material.Gloss, material.Metal, material.Coat)]);
        }
        file.Write(mesh.Parts.Length);
        foreach (var part in mesh.Parts)
        {
            file.Write(part.Name);
            file.Write(part.Parent);
            // Both matrices share one list: reading takes Rest from index 0 and ToPart from index
            // 1.
            MeshFile.WriteAll(file, [part.Rest, part.ToPart]);
        }
        MeshFile.WriteAll<Corner>(file, mesh.Corners);
        MeshFile.WriteAll<int>(file, mesh.Triangles);
    }

    public static Mesh Read(BinaryReader file, string name, Materials materials)
    {
        var (isSkinned, solidCount) = (file.ReadBoolean(), file.ReadInt32());
        var worn = new Material[file.ReadInt32()];
        for (int i = 0; i < worn.Length; i++)
        {
            // The look was written as a list of one, hence the index.
            var (known, look) = (file.ReadString(), MeshFile.ReadAll<Look>(file)[0]);
            worn[i] = materials.Find(known,
                made => (made.Colour, made.Gloss, made.Metal, made.Coat) = (new(look.Colour), look.Gloss, look.Metal, look.Coat));
        }
        var parts = new MeshPart[file.ReadInt32()];
        for (int i = 0; i < parts.Length; i++)
        {
            var (part, parent, places) = (file.ReadString(), file.ReadInt32(), MeshFile.ReadAll<Matrix4x4>(file));
            parts[i] = new(part, parent, places[0], places[1]);
        }
        // Arguments are evaluated from left to right, so corners are taken before triangles, as
        // they were written. From a mapped file both stay where they are instead of being copied
        // into arrays.
        return new(name, MappedFile.Take<Corner>(file), MappedFile.Take<int>(file), solidCount, worn, parts, isSkinned);
    }
}
