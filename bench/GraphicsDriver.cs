using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace RooftopRedline.Bench;

/// <summary>Without a graphics card the driver draws on the same processor. While it is aside, what remains is the game's own work.</summary>
static unsafe class GraphicsDriver
{
    static readonly nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);

    // What draws, and what carries things to the card.
    static readonly string[] calls = ["DrawElements", "DrawArrays", "MultiDrawElements", "DrawElementsInstanced", "DrawArraysInstanced", "Clear", "BufferSubData"];

    public static void Aside(Action action)
    {
        nint[] own = [.. calls.Select(static call => *Place(call))];
        foreach (string call in calls) *Place(call) = (nint)(delegate* unmanaged<void>)&Nothing;
        action();
        for (int i = 0; i < calls.Length; i++) *Place(calls[i]) = own[i];
    }

    static nint* Place(string call) => (nint*)NativeLibrary.GetExport(library, "glad_gl" + call);

    [UnmanagedCallersOnly]
    static void Nothing() { }
}
