/*
 * Joins a cause and a folder into the message of an IOException, and keeps both readable for
 * whoever catches it.
 */
namespace Vell.Rules;

/// <summary>The local server cannot start on its folder.</summary>
public sealed class DataFolderException(DataFolderException.Causes cause, string folder, Exception? inner = null)
    : IOException($"{Explain(cause)}\nThe folder: {folder}", inner)
{
    public enum Causes { InUse, Unwritable, Damaged, Newer }

    public Causes Cause => cause;
    public string Folder => folder;

    /// <summary>
    /// Static because it runs for the base constructor's argument, before the object exists. The
    /// last arm serves Newer and would also catch a cause added without its own text.
    /// </summary>
    static string Explain(Causes cause) => cause switch
    {
        Causes.InUse => "Vell is running already. A second one needs a folder of its own: set VELL_DATA.",
        Causes.Unwritable => "Vell cannot write to its folder. Allow it, make room on the disk, or name another with VELL_DATA.",
        Causes.Damaged => "The saved world is damaged. Move all files that begin with \"world.db\" away, and put a copy there or begin anew.",
        _ => "The saved world (world.db) is from a newer version of Vell.",
    };
}
