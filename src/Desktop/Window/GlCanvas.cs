using System.Runtime.InteropServices;
using Orvex.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>Draws into a window through OpenGL.</summary>
sealed unsafe class GlCanvas : IDisposable
{
    const uint Rgba8 = 0x8058;
    const uint Renderer = 0x1F01;

    /// <summary>For letters and layers. Pictures have their own: <see cref="TextureMemory"/>.</summary>
    const long ScratchMemory = 48L << 20;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRGlInterface glInterface;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    GlCanvas(SDL_Window* window, SDL_GLContextState* gl, GRGlInterface glInterface, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.glInterface = glInterface;
        this.context = context;
        SDL_GL_SetSwapInterval(1);
        context.SetResourceCacheLimit(ScratchMemory);
        TextureMemory.Device = context;
    }

    /// <summary>What the driver calls the graphics device.</summary>
    public string DeviceName
    {
        get
        {
            var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
            return getString == null ? "" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "";
        }
    }

    /// <summary>Null when the machine has no OpenGL that will do.</summary>
    public static GlCanvas? For(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
            return null;
        // Asking for the egl functions crashes where the driver has none.
        var glInterface = GRGlInterface.Create(static name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name)
        );
        // Windows without a driver gives an old OpenGL that it has been told won't do.
        return glInterface != null && GRContext.CreateGl(glInterface) is { } context ? new(window, gl, glInterface, context) : null;
    }

    /// <summary>Must run before the window is made.</summary>
    public static void SetAttributes()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    public void Resize(int width, int height)
    {
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public SKCanvas Begin() => surface!.Canvas;

    /// <summary>Shows what was drawn; waits for the display.</summary>
    public void End()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        TextureMemory.Device = null;
        context.AbandonContext();
        context.Dispose();
        glInterface.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
