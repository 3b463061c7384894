using System.Text.Json;
using Kettlehelm.Servers.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

static class JsonPosts
{
    /// <summary>
    /// Answers the posts to a path. One that isn't JSON is refused with 415, one that can't be read with 400; one that can't be saved
    /// hears why with a 507.
    /// </summary>
    public static void MapJson<T>(this WebApplication web, string path, Func<HttpRequest, T, IResult> answer) =>
        web.MapPost(path, async (HttpRequest request) =>
        {
            if (!request.HasJsonContentType())
                return Results.StatusCode(StatusCodes.Status415UnsupportedMediaType);
            T? body;
            try
            {
                body = await JsonSerializer.DeserializeAsync<T>(request.Body, JsonSerializerOptions.Web);
            }
            catch (Exception e) when (e is JsonException or BadHttpRequestException)
            {
                return Results.BadRequest();
            }
            if (body == null)
                return Results.BadRequest();
            try
            {
                return answer(request, body);
            }
            catch (Exception e) when (Trouble.KeyOf(e) is { } trouble)
            {
                return Results.Json(
                    new { trouble, folder = web.Environment.ContentRootPath },
                    statusCode: StatusCodes.Status507InsufficientStorage
                );
            }
        });
}
